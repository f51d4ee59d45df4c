/*
 * Welcomes with the smart toilet in a Scene of hue 178, next to a beating heart and a droplet.
 */
import beatingHeart from '@iconify-icons/fluent-emoji-flat/beating-heart';
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';

import { Scene, type SceneSize } from '../Scene';
import { smartToilet } from '../smartToilet';

export const SignInPicture = (size: SceneSize) => (
  <Scene hue={178} main={smartToilet} companions={[beatingHeart, droplet]} {...size} />
);
