import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import magnifyingGlass from '@iconify-icons/fluent-emoji-flat/magnifying-glass-tilted-left';
import package_ from '@iconify-icons/fluent-emoji-flat/package';
import seedling from '@iconify-icons/fluent-emoji-flat/seedling';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';

import { Scene, type SceneSize } from '../../../common/img/Scene';
import { smartToilet } from '../../../common/img/smartToilet';

export const NoChips = (size: SceneSize) => <Scene hue={28} main={package_} companions={[smartToilet, sparkles]} {...size} />;

export const NoReports = (size: SceneSize) => (
  <Scene hue={178} main={clipboard} companions={[magnifyingGlass, seedling]} {...size} />
);
