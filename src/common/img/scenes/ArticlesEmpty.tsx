/*
 * Passes an open book, with a green apple and a seedling beside it, to Scene at hue 178.
 */
import greenApple from '@iconify-icons/fluent-emoji-flat/green-apple';
import openBook from '@iconify-icons/fluent-emoji-flat/open-book';
import seedling from '@iconify-icons/fluent-emoji-flat/seedling';

import { Scene, type SceneSize } from '../Scene';

export const ArticlesEmpty = (size: SceneSize) => (
  <Scene hue={178} main={openBook} companions={[greenApple, seedling]} {...size} />
);
