/*
 * Offers a spiral calendar in a Scene of hue 178, with a seedling and sparkles to keep it company.
 */
import seedling from '@iconify-icons/fluent-emoji-flat/seedling';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import calendar from '@iconify-icons/fluent-emoji-flat/spiral-calendar';

import { Scene, type SceneSize } from '../Scene';

export const WeekReportsEmpty = (size: SceneSize) => (
  <Scene hue={178} main={calendar} companions={[seedling, sparkles]} {...size} />
);
