/*
 * Sets a seedling with a cloud and a sun into a Scene of hue 178, sized by the caller.
 */
import cloud from '@iconify-icons/fluent-emoji-flat/cloud';
import seedling from '@iconify-icons/fluent-emoji-flat/seedling';
import sun from '@iconify-icons/fluent-emoji-flat/sun';

import { Scene, type SceneSize } from '../Scene';

export const EmptyPicture = (size: SceneSize) => <Scene hue={178} main={seedling} companions={[cloud, sun]} {...size} />;
