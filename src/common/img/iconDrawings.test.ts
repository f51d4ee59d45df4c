import { expect, test } from 'vitest';

import { drawIcons } from '../../../scripts/icons/drawIcons';
import { iconDrawings } from './iconDrawings';

test('every icon of the table is drawn, and as the table says', () => {
  expect(iconDrawings).toEqual(drawIcons());
  for (const drawing of Object.values(iconDrawings)) expect(drawing).toMatch(/^<.* (d|r|width|x1|points)="/);
});
