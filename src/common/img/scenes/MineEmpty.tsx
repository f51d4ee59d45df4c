/*
 * Builds a Scene in hue 215 around an identification card, with a stethoscope and a parcel to go
 * with it.
 */
import identificationCard from '@iconify-icons/fluent-emoji-flat/identification-card';
import parcel from '@iconify-icons/fluent-emoji-flat/package';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';

import { Scene, type SceneSize } from '../Scene';

export const MineEmpty = (size: SceneSize) => (
  <Scene hue={215} main={identificationCard} companions={[stethoscope, parcel]} {...size} />
);
