/*
 * Plays through paying for an order and choosing coupons in the app, against a simulated server
 * that the tests can fill, delay and question. Most tests let `openOrder` store an order and a
 * coupon before signing in, so that the app finds both when it first loads. They then press
 * through the screens and compare `payments`, the bodies that the server received, with what was
 * pressed. Answers are queued with `server.next` before the press that asks for them, and a held
 * answer stays open until its `release`.
 */
import type { App } from './App';
import { expect, test } from './fixtures';

/**
 * Amounts are hundredths of a yuan. At full price this is 2 × 2000 + 990 = 4990, and with the
 * discount 2 × 1500 + 990 = 3990, which the list shows as ￥39.9.
 */
const items = [
  { name: '试纸', unit_price: 2000, discount_price: 1500, quantity: 2 },
  { name: '尿杯', unit_price: 990, quantity: 1 },
];
/**
 * The minimum equals the discounted total of `items`. A comparison with that total that asked for
 * more than the minimum would leave the coupon unusable, so changing a price above means changing
 * this as well.
 */
const newUser = {
  _id: 'new',
  type: 'new_user',
  name: '新人券',
  discount_rule: { fixed: 500 },
  use_condition: { min_price: 3990 },
};

/** Somebody who owes for an order and has a coupon for it. */
async function openOrder(app: App) {
  const { server } = app;
  const person = server.addPerson();
  server.coupons.of(person.uid).push(newUser);
  server.orders.add(person.uid, { _id: 'order-1', items, create_time: 1_700_000_000 });
  await app.openSignedIn(person);
  return person;
}

/**
 * The pattern takes in both the choice of coupons and the payment itself, in the order in which
 * they arrived, so comparing the whole list also shows that nothing else was sent.
 */
const payments = ({ server }: App) => server.requestsTo('PUT', /\/orders\//).map(({ body }) => body);

test('a person sees what is open, and pays it with the coupon that the app chose', async ({ app, page }) => {
  await openOrder(app);
  await app.tab('我的').click();
  await page.getByRole('button', { name: '我的订单' }).click();
  await expect(page.getByText('未完成订单')).toBeVisible();
  await expect(page.getByText('￥39.9')).toBeVisible();
  await page.getByRole('button', { name: '前往支付' }).click();
  // The sum from top to bottom: 4990 − 1000 discount − 500 coupon = 3490. The last two texts
  // differ only in their yen sign, full-width and half-width, and are two places on the screen.
  for (const text of ['￥49.9元', '- ￥10', '[新人券]-￥5', '￥34.9', '¥34.9']) {
    await expect(page.getByText(text, { exact: true })).toBeVisible();
  }

  // The second click must not send anything, since the list below allows a single request for the
  // coupons and a single payment.
  await page.getByRole('button', { name: '去支付' }).dblclick();
  await expect(page.getByText('支付成功!')).toBeVisible();
  expect(payments(app)).toEqual([{ coupons: [newUser] }, { trade_type: 'APP', payment_method: 'wechat_pay', total_fee: 3490 }]);
  await app.pressBack();
  await app.pressNew('返回首页');
  await expect(app.tab('首页')).toHaveAttribute('aria-selected', 'true');

  await app.openLink('Orders');
  await expect(page.getByText('已完成订单')).toBeVisible();
  await expect(page.getByText('未完成订单')).toBeHidden();
});

test('whoever cannot or does not pay in WeChat reads why, and can try again', async ({ app, page }) => {
  const person = await openOrder(app);
  await app.openLink('Payment', { orderId: 'order-1' });
  // Closes the alert after reading it, so that it does not cover the button at the next try.
  const tryToPay = async (reason: string) => {
    await page.getByRole('button', { name: '去支付' }).click();
    const alert = page.getByRole('alertdialog');
    await expect(alert).toContainText(reason);
    await alert.getByRole('button').click();
  };
  await page.evaluate(() => window.virtualPhone.change({ weChatInstalled: false }));
  await tryToPay('未安装微信');
  // Without WeChat not even the chosen coupon goes to the server.
  expect(payments(app)).toEqual([]);
  await page.evaluate(() => {
    window.virtualPhone.change({ weChatInstalled: true });
    window.virtualPhone.weChat.reaction = 'cancel';
  });
  await tryToPay('支付已取消');
  await expect(page.getByRole('button', { name: '去支付' })).toBeEnabled();

  // WeChat can have taken the money all the same.
  app.server.orders.of(person.uid)[0]!.status = 'completed';
  // WeChat would still answer with a cancellation here, so the success can only come from the
  // status that the server now gives.
  await page.getByRole('button', { name: '去支付' }).click();
  await expect(page.getByText('支付成功!')).toBeVisible();
});

test('an order that was called off is not paid, and no longer stands among the open ones', async ({ app, page, server }) => {
  const person = await openOrder(app);
  await app.openLink('Orders');
  await expect(page.getByText('未完成订单')).toBeVisible();
  // Changed behind the app's back while the list still shows the order as open, so the payment
  // screen has to learn it from the server.
  server.orders.of(person.uid)[0]!.status = 'canceled';
  await page.getByRole('button', { name: '前往支付' }).click();
  await expect(page.getByText('订单已取消')).toBeVisible();
  await expect(page.getByRole('button', { name: '去支付' })).toBeHidden();
  await expect(page.getByRole('button', { name: '0 张可用' })).toBeDisabled();
  await app.goBack();
  await expect(page.getByText('暂无订单')).toBeVisible();
});

test('a payment right after the coupons waits for them, and a refusal ends it', async ({ app, page, server }) => {
  await openOrder(app);
  await app.openLink('Payment', { orderId: 'order-1' });
  // Two refusals for two presses: the first is held so that the payment is pressed while the
  // coupons are still under way, the second comes at once.
  const refusal = server.next('PUT', /coupons$/, { status: 400, hold: true });
  server.next('PUT', /coupons$/, { status: 400 });
  await page.getByRole('button', { name: '[新人券]-￥5' }).click();
  await expect(page.getByText('当前可用 1 张')).toBeVisible();
  await page.getByRole('button', { name: '不使用优惠券' }).click();
  await expect(page.getByRole('checkbox', { name: '新人券' })).not.toBeChecked();
  await app.pressBack();
  await page.getByRole('button', { name: '去支付' }).click();
  // Makes sure that the coupons have reached the server before the refusal is let go.
  await expect.poll(() => server.requestsTo('PUT', /coupons$/).length).toBe(1);
  refusal.release();
  await page.getByRole('alertdialog').getByRole('button').click();
  await expect(page.getByText('¥39.9')).toBeVisible();
  // Both bodies are choices of no coupon. A payment would carry `total_fee`, so the refusals have
  // kept it from being sent.
  expect(payments(app)).toEqual([{ coupons: [] }, { coupons: [] }]);

  await page.getByRole('button', { name: '1 张可用' }).click();
  const slow = server.next('PUT', /coupons$/, { hold: true });
  await app.goBack();
  await page.getByRole('button', { name: '去支付' }).click();
  // The third request is again the one for the coupons. The payment may follow only after its
  // release, and asks for the full 3990 because no coupon is chosen.
  await expect.poll(() => payments(app)).toHaveLength(3);
  slow.release();
  await expect(page.getByText('支付成功!')).toBeVisible();
  expect(payments(app).at(-1)).toMatchObject({ total_fee: 3990 });
});

test('whoever a notification has led away from a slow payment is not taken into WeChat', async ({ app, page, server }) => {
  await openOrder(app);
  await app.openLink('Payment', { orderId: 'order-1' });
  // The path of the payment ends in the order's id, that of the coupons in `coupons`, so only the
  // payment is held.
  const slow = server.next('PUT', /order-1$/, { hold: true });
  await page.getByRole('button', { name: '去支付' }).click();
  await expect.poll(() => payments(app)).toHaveLength(2);
  await app.openLink('Coupons');
  await expect(page.getByText('一共 1 张优惠券')).toBeVisible();
  // Listening has to begin before the release, or the answer could be there before anybody waits
  // for it.
  const answer = page.waitForResponse((response) => response.url().endsWith('order-1'));
  slow.release();
  await answer;
  await app.goBack();
  await expect(page.getByRole('button', { name: '去支付' })).toBeEnabled();
  expect(await page.evaluate(() => window.virtualPhone.weChat.received)).toEqual([]);
});

test('links without an order send nothing', async ({ app, page, server }) => {
  await openOrder(app);
  // The id is an object instead of a string, as a badly made link could have it.
  await app.openLink('Payment', { orderId: { a: 1 } });
  await expect(page.getByRole('heading', { name: '支付' })).toBeVisible();
  await app.goBack();
  await app.openLink('CouponChoosing');
  await expect(page.getByText('暂无优惠券')).toBeVisible();
  await app.goBack();
  await expect(app.tab('首页')).toBeVisible();
  expect(server.requestsTo('GET', /\/orders\//)).toEqual([]);
  expect(payments(app)).toEqual([]);

  await app.openLink('Coupons');
  await expect(page.getByText('一共 1 张优惠券')).toBeVisible();
});

test('new coupons are announced once, and a free test leads to the scanner', async ({ app, page, server }) => {
  const person = server.addPerson();
  const coupons = server.coupons.of(person.uid);
  coupons.push({ ...newUser, create_time: 5 }, { _id: 'free', type: 'free_urinalysis', name: '免费尿检券', create_time: 6 });
  await app.openSignedIn(person);
  const check = async () => {
    await app.openKit();
    await page.getByRole('button', { name: '新优惠券' }).click();
  };
  await check();
  await expect(page.getByText('新人券')).toBeVisible();
  await expect(page.getByText('20元')).toBeVisible();
  await expect(page.getByRole('button', { name: '立即使用' })).not.toBeFocused();
  await app.pressNew('关闭');

  await page.reload();
  // The reload has emptied the page's memory, so only a record kept elsewhere can tell that the
  // first two coupons were already announced.
  coupons.push({ _id: 'more', type: 'free_urinalysis', name: '又一张券', create_time: 7 });
  await check();
  await expect(page.getByText('又一张券')).toBeVisible();
  await expect(page.getByText('新人券')).toBeHidden();
  await page.getByRole('button', { name: '立即使用' }).click();
  await expect(page.getByText('又一张券')).toBeHidden();
});
