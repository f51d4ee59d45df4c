/*
 * Pairs a clipboard with a test tube and a green heart in a Scene of hue 178, sized by the caller.
 */
import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import greenHeart from '@iconify-icons/fluent-emoji-flat/green-heart';
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';

import { Scene, type SceneSize } from '../Scene';

export const ReportsEmpty = (size: SceneSize) => (
  <Scene hue={178} main={clipboard} companions={[testTube, greenHeart]} {...size} />
);
