/*
 * Fails when `TagImages` differs from what `drawIcons` makes of `tagSources`.
 */
import { expect, test } from 'vitest';

import { drawIcons } from '../../../scripts/icons/drawIcons';
import { tagSources } from '../../../scripts/icons/tagSources';
import { TagImages } from './tagImages';

test('every health tag is drawn, and as the table says', () => {
  expect(TagImages).toEqual(drawIcons(tagSources));
});
