import magnifyingGlass from '@iconify-icons/fluent-emoji-flat/magnifying-glass-tilted-left';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';

import { Scene, type SceneSize } from '../Scene';
import { smartToilet } from '../smartToilet';

export const NoDevices = (size: SceneSize) => (
  <Scene hue={200} main={smartToilet} companions={[magnifyingGlass, sparkles]} {...size} />
);
