import { expect, test } from 'vitest';

import { drawIcons } from '../../../scripts/icons/drawIcons';
import { iconDrawings } from './iconDrawings';
import { iconNames, startDrawings } from './startIcons';

test('every icon of the table is drawn, and as the table says', () => {
  expect(iconDrawings).toEqual(drawIcons());
  expect(iconNames).toEqual(Object.keys(iconDrawings));
  expect(iconDrawings).toMatchObject(startDrawings);
  for (const drawing of Object.values(iconDrawings)) expect(drawing).toMatch(/^<.* (d|r|width|x1|points)="/);
});
