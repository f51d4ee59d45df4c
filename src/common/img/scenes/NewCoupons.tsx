/*
 * Shows a wrapped gift in a Scene of hue 36, together with a party popper and a ticket.
 */
import partyPopper from '@iconify-icons/fluent-emoji-flat/party-popper';
import ticket from '@iconify-icons/fluent-emoji-flat/ticket';
import wrappedGift from '@iconify-icons/fluent-emoji-flat/wrapped-gift';

import { Scene, type SceneSize } from '../Scene';

export const NewCoupons = (size: SceneSize) => <Scene hue={36} main={wrappedGift} companions={[partyPopper, ticket]} {...size} />;
