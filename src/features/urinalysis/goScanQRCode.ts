import { Dialog } from '../../common/components/dialogs/Dialog';
import type { Navigation } from '../../navigation/routeTypes';
import type { OrderManager } from '../orders/OrderManager';

/** The screens that wait for an answer. On a slow line people tap again, and would be asked as often. */
const waiting = new WeakSet<Navigation>();

/** Opens the scanner for a test on a public toilet, once all orders are paid. `beforeNavigate` runs when it leads on. */
export async function goScanQRCode(navigation: Navigation, orderManager: OrderManager, beforeNavigate?: () => void) {
  if (waiting.has(navigation)) return;
  waiting.add(navigation);
  try {
    await leadOn(navigation, orderManager, beforeNavigate);
  } finally {
    waiting.delete(navigation);
  }
}

async function leadOn(navigation: Navigation, orderManager: OrderManager, beforeNavigate?: () => void) {
  await orderManager.refreshUnpaidOrders();
  if (!navigation.isFocused()) return;
  const [order, ...moreOrders] = orderManager.unpaidOrders;
  if (order) {
    const answer = await Dialog.confirm({
      title: '你有未支付订单',
      message: '当前有未支付的订单，支付完成后才能扫码检测',
      cancelText: '稍后支付',
      confirmText: '前往支付',
    });
    if (answer !== 'confirm') return;
  }
  beforeNavigate?.();
  if (!order) navigation.navigate('Scan');
  else if (moreOrders.length) navigation.navigate('Orders');
  else navigation.navigate('Payment', { orderId: order._id });
}
