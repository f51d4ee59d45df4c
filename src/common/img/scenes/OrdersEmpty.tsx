/*
 * Renders a receipt as the main picture of a Scene in hue 178, beside a coin and shopping bags.
 */
import coin from '@iconify-icons/fluent-emoji-flat/coin';
import receipt from '@iconify-icons/fluent-emoji-flat/receipt';
import shoppingBags from '@iconify-icons/fluent-emoji-flat/shopping-bags';

import { Scene, type SceneSize } from '../Scene';

export const OrdersEmpty = (size: SceneSize) => <Scene hue={178} main={receipt} companions={[coin, shoppingBags]} {...size} />;
