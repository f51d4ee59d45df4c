/*
 * Gives Scene a house with a garden in hue 160, accompanied by a green heart and the sun.
 */
import greenHeart from '@iconify-icons/fluent-emoji-flat/green-heart';
import houseWithGarden from '@iconify-icons/fluent-emoji-flat/house-with-garden';
import sun from '@iconify-icons/fluent-emoji-flat/sun';

import { Scene, type SceneSize } from '../Scene';

export const HomeEmpty = (size: SceneSize) => <Scene hue={160} main={houseWithGarden} companions={[greenHeart, sun]} {...size} />;
