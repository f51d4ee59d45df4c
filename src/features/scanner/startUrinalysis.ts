import dayjs from 'dayjs';

import { Dialog } from '../../common/components/dialogs/Dialog';
import { clock } from '../../ground/clock';
import type { Scan } from './scanHandlers';

/** Goes on to a test on the toilet that shows this code, once all orders are paid. */
export async function startUrinalysis({ prefix, data, here, orderManager, isOpen, waitFor }: Scan) {
  const deviceToken = data.slice(prefix.length);
  const [day = '', ...others] = deviceToken.split('.');
  if (others.length < 2) throw new Error('无效二维码');
  if (hasBegun(day)) throw new Error('二维码已过期');

  await waitFor(orderManager.refreshUnpaidOrders());
  if (!isOpen()) return;
  const [order, ...moreOrders] = orderManager.unpaidOrders;
  if (!order) return here.replace('QRDevice', { deviceToken });

  const answer = await Dialog.confirm({
    title: '有订单未支付',
    message: '当前有未支付的订单，支付完成后才能扫码检测',
    cancelText: '稍后支付',
    confirmText: '前往支付',
  });
  if (!answer) return;
  if (answer === 'cancel') here.goBack();
  else if (moreOrders.length) here.replace('Orders');
  else here.replace('Payment', { orderId: order._id });
}

/** Whether that day ("20261224") has begun here. What is no date never begins. */
function hasBegun(day: string) {
  return /^\d{8}$/.test(day) && !clock.dayjs().isBefore(dayjs(day));
}
