import magnifyingGlass from '@iconify-icons/fluent-emoji-flat/magnifying-glass-tilted-left';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';

import { Scene, type SceneSize } from '../Scene';
import { smartToilet } from '../smartToilet';

/** `main` is the device that is missing, as a drawing of 32 × 32. */
export const NoDevices = ({ main = smartToilet, ...size }: SceneSize & { main?: { body: string } }) => (
  <Scene hue={200} main={main} companions={[magnifyingGlass, sparkles]} {...size} />
);
