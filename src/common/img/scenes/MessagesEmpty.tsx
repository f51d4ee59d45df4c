/*
 * Composes a Scene in hue 178 from an envelope, a bell and sparkles; the caller decides its size.
 */
import bell from '@iconify-icons/fluent-emoji-flat/bell';
import envelope from '@iconify-icons/fluent-emoji-flat/envelope';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';

import { Scene, type SceneSize } from '../Scene';

export const MessagesEmpty = (size: SceneSize) => <Scene hue={178} main={envelope} companions={[bell, sparkles]} {...size} />;
