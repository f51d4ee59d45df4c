/*
 * Makes a test tube the main picture of a Scene in hue 200, with a microscope and a droplet.
 */
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import microscope from '@iconify-icons/fluent-emoji-flat/microscope';
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';

import { Scene, type SceneSize } from '../Scene';

export const TestEmpty = (size: SceneSize) => <Scene hue={200} main={testTube} companions={[microscope, droplet]} {...size} />;
