/*
 * Puts admission tickets in the middle of a Scene in hue 36, with a wrapped gift and sparkles as
 * companions.
 */
import admissionTickets from '@iconify-icons/fluent-emoji-flat/admission-tickets';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import wrappedGift from '@iconify-icons/fluent-emoji-flat/wrapped-gift';

import { Scene, type SceneSize } from '../Scene';

export const CouponsEmpty = (size: SceneSize) => (
  <Scene hue={36} main={admissionTickets} companions={[wrappedGift, sparkles]} {...size} />
);
