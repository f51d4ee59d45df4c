/*
 * Places a DNA helix in a Scene of hue 262, with a fluttering leaf and sparkles as its companions.
 */
import dna from '@iconify-icons/fluent-emoji-flat/dna';
import leaf from '@iconify-icons/fluent-emoji-flat/leaf-fluttering-in-wind';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';

import { Scene, type SceneSize } from '../Scene';

export const SpectrumEmpty = (size: SceneSize) => <Scene hue={262} main={dna} companions={[leaf, sparkles]} {...size} />;
