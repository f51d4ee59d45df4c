import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';

import { fingerprintReader } from '../../../common/img/fingerprintReader';
import { Scene, type SceneSize } from '../../../common/img/Scene';
import { smartToilet } from '../../../common/img/smartToilet';

const pictures = { toilet: smartToilet, fingerprintReader };

/** Draws what a card of the phone's own advice names as its `img`. */
export const AdvicePicture = ({ img, ...size }: SceneSize & { img: keyof typeof pictures }) => (
  <Scene hue={178} main={pictures[img]} companions={[sparkles, droplet]} {...size} />
);
