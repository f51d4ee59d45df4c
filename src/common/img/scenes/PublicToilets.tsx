/*
 * Tells three situations with the same toilet, so that just the hue and the two companions set
 * them apart: a test tube and sparkles at 178, an hourglass and a droplet at 200, a warning and a
 * raised hand at a warm 28.
 */
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import hourglass from '@iconify-icons/fluent-emoji-flat/hourglass-not-done';
import raisingHand from '@iconify-icons/fluent-emoji-flat/person-raising-hand';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';
import warning from '@iconify-icons/fluent-emoji-flat/warning';

import { Scene, type SceneSize } from '../Scene';
import { smartToilet } from '../smartToilet';

export const TestOnOffer = (size: SceneSize) => (
  <Scene hue={178} main={smartToilet} companions={[testTube, sparkles]} {...size} />
);

export const ToiletStarting = (size: SceneSize) => (
  <Scene hue={200} main={smartToilet} companions={[hourglass, droplet]} {...size} />
);

export const ToiletNotStarted = (size: SceneSize) => (
  <Scene hue={28} main={smartToilet} companions={[warning, raisingHand]} {...size} />
);
