/*
 * Celebrates with a check mark in a Scene of hue 150, between a party popper and a confetti ball
 * as companions.
 */
import checkMarkButton from '@iconify-icons/fluent-emoji-flat/check-mark-button';
import confettiBall from '@iconify-icons/fluent-emoji-flat/confetti-ball';
import partyPopper from '@iconify-icons/fluent-emoji-flat/party-popper';

import { Scene, type SceneSize } from '../Scene';

export const PaymentDone = (size: SceneSize) => (
  <Scene hue={150} main={checkMarkButton} companions={[partyPopper, confettiBall]} {...size} />
);
