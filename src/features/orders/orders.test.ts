/*
 * Tests orders, their coupons and their payment through the real managers, against a simulated
 * server and phone. Each test gets a new world, account and manager; only the wallet is shared,
 * and it is reset beforehand. Most tests load an order with orderWith, act on it, and then compare
 * what the order shows with what the server received, which sent() puts in short form. Faults and
 * delays are set with server.next just before the request they are meant for.
 */
import { beforeEach, expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { CouponManager } from './CouponManager';
import { OrderManager } from './OrderManager';
import { newCouponsPopup } from './announcement';

const MOBILE = '13900000004';
/**
 * In fen: 2 × 2000 + 990 = 4990 at first, and 2 × 1500 + 990 = 3990 after the item discounts. Many
 * expectations below rest on these two sums.
 */
const items = [
  { name: '试纸', unit_price: 2000, discount_price: 1500, quantity: 2 },
  { name: '尿杯', unit_price: 990, quantity: 1 },
];
/**
 * The minimum is exactly the discounted sum, so this coupon also checks that reaching the limit is
 * enough. It brings 3990 down to 3490.
 */
const newUser = {
  _id: 'new',
  type: 'new_user',
  name: '新人券',
  discount_rule: { fixed: 500 },
  use_condition: { min_price: 3990 },
};
/**
 * Takes the price of one item off, and fits the cup alone.
 */
const free = { type: 'free', discount_rule: { designated_item: true }, designated_item: { name: '尿杯' } };

type World = Awaited<ReturnType<typeof startWorld>>;
type Coupons = ReturnType<World['server']['coupons']['of']>;

let world: World;
let account: ReturnType<World['server']['addAccount']>;
let manager: OrderManager;
const wallet = { pay: vi.fn(async (_: unknown) => ({ errCode: 0, errStr: '' })), isInstalled: true };

beforeEach(async () => {
  world = await startWorld();
  Object.assign(wallet, { isInstalled: true });
  // Clears the recorded calls but keeps the default answer, which reports success.
  wallet.pay.mockClear();
  Object.assign(world.phone.weChat, {
    isInstalled: async () => wallet.isInstalled,
    isSupported: async () => true,
    pay: wallet.pay,
  });
  account = world.server.addAccount({ mobile: MOBILE });
  const session = await world.signIn(await world.startApp(), MOBILE);
  // The manager needs a signed-in session, so it comes last.
  manager = new OrderManager(session, new CouponManager(session));
});

/** The loaded order of somebody who holds these coupons. */
async function orderWith(coupons: Coupons, fields: Parameters<World['server']['orders']['add']>[1] = {}) {
  // The coupons must be there before the order is loaded, since the app makes its choice among
  // them during refresh.
  world.server.coupons.of(account.uid).push(...coupons);
  const { _id } = world.server.orders.add(account.uid, { _id: '1/2', items, ...fields });
  const order = manager.setCurrent(_id);
  await order.refresh();
  return order;
}

/**
 * Each PUT for an order becomes one entry: the ids of its coupons, or else the total. An empty
 * coupon list gives an empty string, which ?? keeps, so "sent without coupons" stays distinct from
 * a total.
 */
const sent = () =>
  world.server.requestsTo('PUT', /\/orders\//).map(({ body }) => {
    const { coupons, total_fee } = body as { coupons?: { _id: string }[]; total_fee?: number };
    return coupons?.map(({ _id }) => _id).join() ?? total_fee;
  });

test('a payment sends the coupon that the app has chosen, then the total, and hands on what the server prepared', async () => {
  const order = await orderWith([newUser]);
  // 4990 − 1000 − 500 = 3490.
  expect([order.originalCost, order.discountAmount, order.couponDiscount, order.totalFee]).toEqual([4990, 1000, 500, 3490]);
  expect(await order.pay('wechat_pay')).toBe(true);
  expect(world.server.requestsTo('PUT', /\/orders\//).map(({ body }) => body)).toEqual([
    { coupons: [newUser] },
    { trade_type: 'APP', payment_method: 'wechat_pay', total_fee: 3490 },
  ]);
  expect(wallet.pay.mock.calls).toEqual([[{ uid: account.uid, order: '1/2', total_fee: 3490 }]]);
});

test('an order that costs nothing is paid without WeChat, one that costs something is not', async () => {
  wallet.isInstalled = false;
  // Just the cup for 990, which the coupon covers entirely.
  const order = await orderWith([{ _id: 'cup', ...free }], { items: items.slice(1) });
  expect(order.totalFee).toBe(0);
  // Deselecting it brings the 990 back, so WeChat is needed, and the payment fails before anything
  // is sent.
  order.toggleCoupon('cup');
  await expect(order.pay('wechat_pay')).rejects.toThrow('未安装微信');
  expect(sent()).toEqual([]);
  order.toggleCoupon('cup');
  expect(await order.pay('wechat_pay')).toBe(true);
  expect(sent()).toEqual(['cup', 0]);
  // Nothing was left to pay, so the order already stands among the completed ones.
  await manager.refreshOrders();
  expect(manager.orders).toMatchObject([{ _id: '1/2' }]);
});

test.each([
  ['the price', { use_condition: { min_price: 4000 } }, '未满40元'],
  ['the kind of order', { use_condition: { order_type: ['consultation'], min_price: 4000 } }, '非指定类型的订单'],
  ['an item', { use_condition: { designated_item: true }, designated_item: { quantity: '1' } }, '订单不含指定类型的商品'],
  ['a limit', { max_amount: { fixed: 0 } }, '最多使用0张'],
])('a coupon can fail for %s', async (_, fields, reason) => {
  // The limit of 4000 is just above the 3990 of this order. The second case breaks two conditions
  // and expects the reason about the kind of order, which fixes the order of the checks.
  const order = await orderWith([{ ...newUser, ...fields }]);
  expect(order.wrappedCoupons).toMatchObject([{ canUse: false, reason, selected: false }]);
  expect(order.totalFee).toBe(3990);
});

test('a coupon that names no kind of order is good for each', async () => {
  const order = await orderWith([{ ...newUser, use_condition: { order_type: null } } as never]);
  expect(order.totalFee).toBe(3490);
});

test.each([
  ['pending', true, 3490],
  ['completed', false, 3990],
  ['canceled', false, 3990],
  ['refunded', false, 3990],
] as const)(
  'an order that is %s can be paid: %s, and only then a coupon takes its part off',
  async (status, canBePaid, totalFee) => {
    // canUse follows canBePaid because judge combines the two, so the coupon itself may fit and
    // still not be usable.
    expect(await orderWith([newUser], { status })).toMatchObject({
      canBePaid,
      totalFee,
      wrappedCoupons: [{ canUse: canBePaid }],
    });
  },
);

test('coupons of one type apply to one item after the other, and no further', async () => {
  // With no name given, the coupon fits both items, and its maximum is tied to how many such items
  // there are.
  const limited = { ...free, designated_item: {}, max_amount: { designated_item: true } };
  const order = await orderWith(['a', 'b', 'c'].map((_id) => ({ _id, ...limited })));
  // The app has already selected "a". As the first of its type it takes 1500 for the first item,
  // and "b" takes 990 for the second; nothing is left for "c".
  order.toggleCoupon('b');
  expect(order.wrappedCoupons.map(({ discount }) => discount)).toEqual([1500, 990, 0]);
  expect(order.wrappedCoupons[2]).toMatchObject({ canUse: false, reason: '使用数量已达上限' });
  // Without "a", "b" moves up to the first item and now takes off 1500: the amount depends on the
  // position among the selected ones, not on the coupon.
  order.toggleCoupon('a');
  expect(order.wrappedCoupons.map(({ discount }) => discount)).toEqual([0, 1500, 0]);
});

test('the app chooses the coupon that saves most, and keeps those that the order has', async () => {
  // The id doubles as the type, so these coupons do not share a position when discounts are dealt
  // out.
  const coupon = (_id: string, fixed: number) => ({ _id, type: _id, discount_rule: { fixed } });
  // Its minimum is far out of reach, yet it stays selected because the order already has it.
  const held = { ...coupon('held', 100), use_condition: { min_price: 99_999 } };
  const order = await orderWith([coupon('a', 200), held, coupon('b', 300), coupon('c', 300)], { coupons: [held] });
  expect(order.wrappedCoupons.map(({ coupon }) => coupon.id)).toEqual(['held', 'a', 'b', 'c']);
  // "b" and "c" both save 300; the earlier one wins.
  expect(order.selectedCoupons.map(({ coupon }) => coupon.id)).toEqual(['held', 'b']);
  order.toggleCoupon('held');
  // 3990 − 300 = 3690, as the 100 of "held" no longer counts.
  expect(order.totalFee).toBe(3690);
});

test('a payment waits for coupons on their way, and comes with the total that they leave', async () => {
  const order = await orderWith([newUser]);
  order.unselectAllCoupons();
  // Holding the answer keeps the coupon update open while the payment begins.
  const slow = world.server.next('PUT', /coupons$/, { hold: true });
  const updated = order.updateCoupons();
  const paid = order.pay('wechat_pay');
  // Up to here the coupons alone have been sent; the total must not overtake them.
  await vi.waitFor(() => expect(sent()).toEqual(['']));
  slow.release();
  // The payment sends the empty selection once more, then the full 3990.
  expect([await updated, await paid, sent()]).toEqual([undefined, true, ['', '', 3990]]);
});

test('coupons that fail on their way end the payment, and the next one sends them first', async () => {
  const order = await orderWith([newUser]);
  order.unselectAllCoupons();
  world.server.next('PUT', /coupons$/, { status: 503, times: 4 });
  // The payment is held at its look at the order, so that the failure of the coupons falls within
  // it.
  const slow = world.server.next('GET', /2$/, { hold: true });
  const paid = order.pay('wechat_pay');
  await expect(order.updateCoupons()).rejects.toThrow();
  slow.release();
  // false means ended without an error of its own. The total is 3490 again although the coupon had
  // been deselected, so the order has chosen anew.
  expect([await paid, order.totalFee]).toEqual([false, 3490]);
  expect(await order.pay('wechat_pay')).toBe(true);
  // The last two entries alone count, as the failed attempts stand before them.
  expect(sent().slice(-2)).toEqual(['new', 3490]);
});

test('after a refused coupon the next tap pays without one', async () => {
  // The second coupon would save just as much, so the total of 3990 below shows that the app does
  // not simply move on to it.
  const order = await orderWith([newUser, { ...newUser, _id: 'other' }]);
  world.server.next('PUT', /coupons$/, { status: 400 });
  await expect(order.pay('wechat_pay')).rejects.toThrow();
  expect(order.totalFee).toBe(3990);
  expect(await order.pay('wechat_pay')).toBe(true);
  // The refused attempt, then an empty selection, then the full price.
  expect(sent()).toEqual(['new', '', 3990]);
});

// The last column is what has been sent by the time the person leaves: nothing during the look,
// coupon and total during the preparation. It must not grow afterwards.
test.each([
  ['looks whether it is open', 'GET', []],
  ['prepares the payment', 'PUT', ['new', 3490]],
])('whoever leaves while the server %s is not led into WeChat, and no coupon is sent after that', async (_, method, before) => {
  const order = await orderWith([newUser]);
  const asked = () => world.server.requestsTo(method, /2$/).length;
  // Loading the order has already made a GET, so the test waits for one more than before.
  const earlier = asked();
  const slow = world.server.next(method, /2$/, { hold: true });
  const paid = order.pay('wechat_pay');
  await vi.waitFor(() => expect(asked()).toBeGreaterThan(earlier));
  // Leaving marks the order as given up, which the payment must notice once the held answer
  // arrives.
  manager.leave(order);
  slow.release();
  expect([await paid, manager.currentOrder, sent()]).toEqual([false, null, before]);
  expect(wallet.pay).not.toHaveBeenCalled();
});

test('an order that was paid without a word is not paid again', async () => {
  // Without items it costs nothing. The id ends in 2, so that the pattern of the next line meets
  // it.
  const free = await orderWith([], { _id: 'free/2', items: [] });
  world.server.next('PUT', /2$/, { lost: true });
  expect(await free.pay('wechat_pay')).toBe(true);

  const order = await orderWith([]);
  // The wallet reports a failure although the order is now paid, and the look that follows fails
  // as well, so the first tap can do no better than report the error.
  wallet.pay.mockImplementationOnce(async () => {
    world.server.orders.of(account.uid).at(-1)!.status = 'paid';
    world.server.next('GET', /2$/, { status: 400 });
    return { errCode: -1, errStr: '支付失败' };
  });
  await expect(order.pay('wechat_pay')).rejects.toThrow('支付失败');
  expect(await order.pay('wechat_pay')).toBe(true);
  // One total for each order: the second tap found the order paid and sent nothing more.
  expect(sent()).toEqual(['', 0, '', 3990]);
});

test('an item that cannot be read keeps the order from being paid too low', async () => {
  // The cup has no unit price. readItems then gives up the whole list instead of dropping one
  // item, and loading the order fails.
  await expect(orderWith([], { items: [items[0]!, { name: '尿杯' } as never] })).rejects.toThrow();
});

test('each completed order stands in the list once, however often it is asked for', async () => {
  const add = (_id: string, create_time: number, status: 'completed' | 'canceled' = 'completed') =>
    world.server.orders.add(account.uid, { _id, create_time, status });
  add('new', 1_700_000_002);
  add('canceled', 1_700_000_001, 'canceled');
  // Both start a new list, and the counter in the manager lets the later one alone write its
  // answer.
  await Promise.all([manager.refreshOrders(), manager.refreshOrders()]);
  add('old', 1_700_000_000);
  // Both calls take the same list as their starting point, so the second writes "new" and "old"
  // again instead of adding "old" twice.
  await Promise.all([manager.fetchPrevOrders(), manager.fetchPrevOrders()]);
  expect(manager.orders.map(({ _id }) => _id)).toEqual(['new', 'old']);

  const late = world.server.next('GET', /orders$/, { hold: true });
  const outdated = manager.refreshOrders();
  // Two refreshes and two earlier pages make four requests; the fifth is the one being held.
  await vi.waitFor(() => expect(world.server.requestsTo('GET', /orders$/)).toHaveLength(5));
  add('newest', 1_700_000_003);
  await manager.refreshOrders();
  // The held answer comes after a newer refresh has finished, and must not replace its list.
  late.release();
  await outdated;
  expect(manager.orders.map(({ _id }) => _id)).toEqual(['newest', 'new', 'old']);
});

test('a test that a free coupon pays leaves nothing to pay, unlike the next one', async () => {
  world.server.coupons.of(account.uid).push({ _id: 'free', type: 'free_urinalysis' });
  world.server.orders.charge(account.uid);
  const load = () => Promise.all([manager.refreshOrders(), manager.refreshUnpaidOrders(), manager.couponManager.refresh()]);
  await load();
  // The coupon is used up and the order is completed at once, so neither an unpaid order nor a
  // coupon remains.
  expect([manager.orders, manager.unpaidOrders, manager.couponManager.coupons].map(({ length }) => length)).toEqual([1, 0, 0]);
  world.server.orders.charge(account.uid);
  await load();
  expect(manager.unpaidOrders).toHaveLength(1);
});

// Once the list is a mere word, once the answer has no list at all; both must count as failures
// and not as an empty account.
test.each([{ json: { items: 'login' } }, { status: 200 }])(
  'an answer without a list, %j, takes no coupon and no order away',
  async (fault) => {
    const { couponManager } = manager;
    world.server.coupons.of(account.uid).push(newUser);
    for (const status of ['completed', 'unpaid'] as const) world.server.orders.add(account.uid, { status });
    // allSettled keeps all three results, where Promise.all would stop at the first rejection.
    const load = () =>
      Promise.allSettled([manager.refreshOrders(), manager.refreshUnpaidOrders(), couponManager.refresh()]).then((loads) =>
        loads.map(({ status }) => status),
      );
    expect(await load()).toEqual(Array(3).fill('fulfilled'));
    // Three times, once for each of the three loads.
    world.server.next('GET', /(orders|coupons)$/, { ...fault, times: 3 });
    expect(await load()).toEqual(Array(3).fill('rejected'));
    // What was loaded before is still there: one completed order, one unpaid order, one coupon.
    expect([manager.orders, manager.unpaidOrders, couponManager.coupons].map(({ length }) => length)).toEqual([1, 1, 1]);
  },
);

test('new coupons are announced once, but only when they were shown', async () => {
  const { couponManager } = manager;
  const announced: string[] = [];
  let isShown = false;
  const original = newCouponsPopup.show;
  newCouponsPopup.show = async (coupons) => {
    announced.push(coupons.map(({ id }) => id).join());
    return isShown;
  };
  const check = () => couponManager.checkNewCoupons({ isFocused: () => true } as never, manager);
  const coupons = world.server.coupons.of(account.uid);
  coupons.push({ ...newUser, create_time: 5 }, { ...newUser, _id: 'b', create_time: 7 });
  // This announcement does not count, so the next check repeats it; the third check then stays
  // silent.
  await check();
  isShown = true;
  await check();
  await check();
  // "c" is as old as the newest announced coupon, with 7, and is passed over; "d" with 8 is newer
  // and is announced.
  coupons.push({ ...newUser, _id: 'c', create_time: 7 }, { ...newUser, _id: 'd', create_time: 8 });
  await check();
  // The object belongs to its module and outlives this test, so the former function is put back.
  newCouponsPopup.show = original;
  expect(announced).toEqual(['new,b', 'new,b', 'd']);
});
