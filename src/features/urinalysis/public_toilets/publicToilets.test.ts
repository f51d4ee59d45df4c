/*
 * Tests the way from the scanned code to a started test: reading the code, the state and price of
 * a toilet, the start itself and the way to the scanner. A fake session hands out scripted answers
 * in order, and fake timers move the clock, so the order of the answers and the seconds advanced
 * together decide what each test sees. An additional question from the code under test takes an
 * answer meant for a later one and shifts the rest.
 */
import { beforeEach, describe, expect, onTestFinished, test, vi } from 'vitest';

import { clock } from '../../../ground/clock';
import { RequestError } from '../../../ground/requests';
import { createMemoryPhone } from '../../../platform/memory/memoryPhone';
import { installPhone } from '../../../platform/phone';
import { goScanQRCode } from '../goScanQRCode';
import { PublicToilet } from './PublicToilet';
import { readToiletCode } from './toiletCode';
import { ToiletStart } from './ToiletStart';

/**
 * Unix seconds, as the server gives them; the fake clock takes milliseconds.
 */
const NOW = 1_780_000_000;
const ITEM = 'urinalysis.urine_13';
const code = readToiletCode('20991231.AB/1.c2ln')!;
const sticks = { [ITEM]: ['v60', 'v70'] };

beforeEach(() => {
  vi.useFakeTimers({ now: NOW * 1000 });
  onTestFinished(() => void vi.useRealTimers());
});

type Answer = () => unknown;

/** An account whose server gives these answers one after the other, and then the last one again and again. */
function sessionWith(...answers: Answer[]) {
  // Reports are answered apart from the queue, so looking for one uses up no scripted answer. A
  // test can push into this array later.
  const reports: object[] = [];
  const requestHealthCenterApi = vi.fn(async (path: string, _options?: object) => {
    if (path.endsWith('/reports')) return reports;
    // The last answer is never taken out, so polling can go on for as long as a test likes.
    const answer = answers.length > 1 ? answers.shift()! : answers[0]!;
    return answer();
  });
  // Outlives a single `ToiletStart`: a second one with the same session recalls the start that the
  // first one kept.
  const kept = new Map<string, unknown>();
  const kvStore = {
    getItem: async (key: string) => kept.get(key),
    setItem: async (...item: [string, unknown]) => kept.set(...item),
  };
  // `answers` is the very array that the server reads, so tests can put new answers in front while
  // a start is waiting.
  const session = { uid: 'me', token: 'secret', requestHealthCenterApi, kvStore, answers, reports };
  return session as never as ConstructorParameters<typeof ToiletStart>[0] & typeof session;
}

/**
 * Thrown inside the async mock, so the caller gets a rejected promise. Unlike `refuse`, it leaves
 * open whether the request has arrived.
 */
const fail = () => {
  throw new Error('no line');
};
const silence = () => new Promise(() => {});
const refuse = () => {
  throw new RequestError(403);
};

/**
 * `fields` are spread last and can replace the sticks, while `status` is merged into the good one.
 * The report time stays at `NOW`, however far the clock moves.
 */
const toiletThat =
  (fields: object, status: object = {}) =>
  () => ({
    device: { status: { last_update_time: NOW, mode: 'URINE_TEST', ...status } },
    available_sticks: sticks,
    ...fields,
  });

async function visit(answers: Answer[], coupons: { type: string }[] | Error = []) {
  const session = sessionWith(...answers);
  const refresh = async () => {
    if (coupons instanceof Error) throw coupons;
  };
  const toilet = new PublicToilet(session, { refresh, coupons } as never, code);
  // Stops the countdown's interval. The method can be passed on its own because `PublicToilet`
  // binds its actions.
  onTestFinished(toilet.leave);
  await Promise.all([toilet.load(), toilet.lookForCoupons()]);
  return { toilet, asked: session.requestHealthCenterApi };
}

test.each([undefined, {}, '', 'AB123', '20991231.AB123', '20991231..c2ln'])('%j stands for no toilet', (token) => {
  expect(readToiletCode(token)).toBeUndefined();
});

describe('a public toilet', () => {
  // 600 seconds of silence are still allowed, 601 are not, and a missing time counts as 0, which
  // is far too old. Whether the toilet is available depends on `available_sticks` having a key at
  // all, so an empty list for the item leaves it available without a stick type. An unreadable
  // first stick is not replaced by the second.
  test.each([
    ['a fresh report', {}, {}, 'available', 'v60'],
    ['a report 600 s old', {}, { last_update_time: NOW - 600 }, 'available', 'v60'],
    ['a report 601 s old', {}, { last_update_time: NOW - 601 }, 'unavailable', undefined],
    ['no report', {}, { last_update_time: null }, 'unavailable', undefined],
    ['another mode', {}, { mode: 'CLEANING' }, 'unavailable', undefined],
    ['no sticks', { available_sticks: {} }, {}, 'unavailable', undefined],
    ['no sticks for the item', { available_sticks: { [ITEM]: [] } }, {}, 'available', undefined],
    ['an unreadable first stick', { available_sticks: { [ITEM]: [{}, 'v70'] } }, {}, 'available', undefined],
  ])('with %s', async (_, fields, status, availability, stickType) => {
    const { toilet } = await visit([toiletThat(fields, status)]);
    expect([toilet.availability, toilet.stickType]).toEqual([availability, stickType]);
  });

  // Begun 100 s ago and taking 300 s, the test has 200 s left. The tick at 200 s sets the
  // countdown to 0, and the tick at 201 s finds it at 0 and loads again.
  test('counts down to the end of the running test, and asks again a second later', async () => {
    const { toilet, asked } = await visit([toiletThat({ is_working: true, start_time: NOW - 100 }), toiletThat({})]);
    expect([toilet.availability, toilet.countDown, toilet.stickType]).toEqual(['isWorking', 200, undefined]);
    await vi.advanceTimersByTimeAsync(200_000);
    expect([toilet.countDown, asked.mock.calls.length]).toEqual([0, 1]);
    await vi.advanceTimersByTimeAsync(1000);
    expect([toilet.availability, asked.mock.calls.length]).toEqual(['available', 2]);
  });

  // The end was 100 s ago, so the countdown is held at 0 and each tick loads again: one request at
  // first and three in 3 s. These reloads do not empty the `Loadable`, so the state stays
  // `loaded`.
  test('that works longer is asked each second, without a loading view, until the person leaves', async () => {
    const { toilet, asked } = await visit([toiletThat({ is_working: true, start_time: NOW - 400 })]);
    await vi.advanceTimersByTimeAsync(3000);
    expect([toilet.state, toilet.countDown, asked.mock.calls.length]).toEqual(['loaded', 0, 4]);
    toilet.leave();
    await vi.advanceTimersByTimeAsync(5000);
    expect(asked).toHaveBeenCalledTimes(4);
  });

  // Prices come in fen and show in yuan. Without a discount there is no earlier price to strike
  // through; with a free coupon the earlier price stays. In the last row the `id` overrides
  // `ITEM`, so no price is found.
  test.each([
    [{ unit_price: 990, discount_price: 800 }, [], { now: 8, before: 9.9 }],
    [{ unit_price: 990, discount_price: null }, [], { now: 9.9, before: undefined }],
    [{ unit_price: 990, discount_price: 800 }, [{ _id: '1', type: 'free_urinalysis' }], { now: 0, before: 9.9 }],
    [{ unit_price: 990, discount_price: 800 }, [{ _id: '1', type: 'other' }], { now: 8, before: 9.9 }],
    [{ unit_price: 990, discount_price: 800 }, new Error('no line'), { now: 8, before: 9.9 }],
    [{ id: 'other', unit_price: 990 }, [], { now: undefined, before: undefined }],
  ])('%j with the coupons %j', async (price, coupons, shown) => {
    const { toilet } = await visit([toiletThat({ urinalysis_items: [{ id: ITEM, ...price }] })], coupons);
    expect(toilet.price).toEqual(shown);
  });
});

describe('a start', () => {
  const free = toiletThat({});
  // The time is worked out when the answer is given, not when the test is set up: `worksSince(5)`
  // began 5 s before the toilet was asked.
  const worksSince = (seconds: number) => () => toiletThat({ is_working: true, start_time: clock.dayjs().unix() - seconds })();
  const testedSince = (seconds: number) => () => toiletThat({ start_time: clock.dayjs().unix() - seconds })();
  // The slash shows whether the id is encoded when it becomes part of a path.
  const sent = () => ({ message_id: 'm/1' });
  const notYet = () => ({ has_received: false });
  const received = () => ({ has_received: true });
  // Not awaited, since the start waits for timers that the test has yet to advance. `start()`
  // catches its own errors, so nothing is left unhandled.
  const start = (session: ReturnType<typeof sessionWith>) => {
    const start = new ToiletStart(session, code, 'v60');
    void start.start();
    return start;
  };
  // Without the toilet's own path, a question about its state is the empty string.
  const pathsOf = ({ requestHealthCenterApi }: ReturnType<typeof sessionWith>) =>
    requestHealthCenterApi.mock.calls.map(([path]) => path.slice(code.path.length));
  const startsOf = (session: ReturnType<typeof sessionWith>) => pathsOf(session).filter((path) => path === '/start_urinalysis');

  // The looks come 3 s apart, so the fourth is at 12 s. The second one fails, which must not end
  // the waiting.
  test('succeeds when the toilet confirms it at the fourth question', async () => {
    const session = sessionWith(free, sent, notYet, fail, notYet, received);
    const started = start(session);
    await vi.advanceTimersByTimeAsync(11_900);
    expect(started.status).toBe('starting');
    await vi.advanceTimersByTimeAsync(100);
    expect(started.status).toBe('started');

    expect(pathsOf(session).slice(0, 3)).toEqual(['', '/start_urinalysis', '/start_urinalysis/m%2F1']);
    // On a slow line, the question would else wait until nobody does.
    expect(session.requestHealthCenterApi.mock.calls[2]![1]).toMatchObject({ request: { isAwaited: true } });
    expect(session.requestHealthCenterApi.mock.calls[1]![1]).toMatchObject({
      request: { method: 'POST', params: { device_token: code.deviceToken }, body: { user_token: 'secret', stick_type: 'v60' } },
      config: { retries: 0 },
    });
  });

  // Without an id the toilet's own start time has to tell. At 3 s it gives none, at 6 s it gives
  // one that fits the start.
  test('whose answer got lost counts when the toilet works', async () => {
    const started = start(sessionWith(free, fail, free, worksSince(0)));
    await vi.advanceTimersByTimeAsync(5900);
    expect(started.status).toBe('starting');
    await vi.advanceTimersByTimeAsync(100);
    expect(started.status).toBe('started');
  });

  test.each([
    ['somebody else was faster', worksSince(5)],
    ['nobody can say whether it is free', fail],
  ])('is not sent when %s', async (_, answer) => {
    const session = sessionWith(answer);
    const started = start(session);
    await vi.advanceTimersByTimeAsync(0);
    expect(started.status).toBe('failed');
    expect(startsOf(session)).toEqual([]);
  });

  // `after` is the seconds between the first start and the second, `answers` is what the second
  // meets, and `starts` counts the starts sent by both. In the row with `silence` the second can
  // know of the first because a start is kept before it is sent. For `came second` the toilet's
  // start time would fit, at 75 s, but the server knows the message and says it was not received,
  // which counts for more. In the last row nothing has arrived, so a second start is sent, and
  // refused.
  test.each([
    { what: 'is on its way', answer: sent, after: 10, answers: [free, notYet, received], status: 'started', starts: 1 },
    {
      what: 'is not answered yet',
      answer: silence,
      after: 10,
      answers: [free, free, worksSince(1)],
      status: 'started',
      starts: 1,
    },
    { what: 'has just arrived', answer: sent, after: 72, answers: [free, received], status: 'started', starts: 1 },
    { what: 'is under way', answer: sent, after: 192, answers: [worksSince(120), received], status: 'started', starts: 1 },
    { what: 'is over', answer: sent, after: 500, answers: [testedSince(490), received], status: 'over', starts: 1 },
    {
      what: 'whose answer got lost is over',
      answer: fail,
      after: 2000,
      answers: [testedSince(1990), testedSince(1990)],
      status: 'over',
      starts: 1,
    },
    {
      what: 'whose answer got lost has arrived',
      answer: fail,
      after: 72,
      answers: [worksSince(1), worksSince(4)],
      status: 'started',
      starts: 1,
    },
    { what: 'may have arrived, which nobody can say', answer: sent, after: 72, answers: [fail], status: 'failed', starts: 1 },
    { what: 'has made way for another person', answer: sent, after: 192, answers: [worksSince(10)], status: 'failed', starts: 1 },
    { what: 'came second', answer: sent, after: 80, answers: [worksSince(5), notYet], status: 'failed', starts: 1 },
    { what: 'never arrived', answer: sent, after: 72, answers: [free, notYet, refuse], status: 'failed', starts: 2 },
  ])('that $what is not paid twice, whichever way people come back', async ({ answer, after, answers, status, starts }) => {
    const session = sessionWith(free, answer, notYet);
    start(session);
    await vi.advanceTimersByTimeAsync(after * 1000);
    // In front of the `notYet` that remains, so these come next.
    session.answers.unshift(...answers);
    const again = start(session);
    expect(again.status).toBe('starting');
    await vi.advanceTimersByTimeAsync(6000);
    expect(again.status).toBe(status);
    expect(startsOf(session)).toHaveLength(starts);
  });

  // The start's answer is lost, so times decide. At the look, about 603 s after the start,
  // `testedSince(590)` lies 13 s after it and is its test, by now over. `worksSince(100)` lies
  // about 503 s after it, too late to belong to it.
  test.each([
    ["is one's own test, though it is over", testedSince(590), 'over'],
    ["is somebody else's", worksSince(100), 'failed'],
  ])('sent before the phone fell asleep knows whether the last test on the toilet %s', async (_, toilet, status) => {
    const session = sessionWith(free, fail, toilet);
    const started = start(session);
    await vi.advanceTimersByTimeAsync(1000);
    // Moves the clock without firing timers, as when a phone sleeps; the timers go on afterwards.
    vi.setSystemTime(Date.now() + 600_000);
    await vi.advanceTimersByTimeAsync(5000);
    expect(started.status).toBe(status);
  });

  test('is not paid twice when the toilet says nothing of a test that is over', async () => {
    const session = sessionWith(free, fail, free);
    const started = start(session);
    await vi.advanceTimersByTimeAsync(1000);
    vi.setSystemTime(Date.now() + 600_000);
    // The toilet gives no start time here, so the report alone proves the test. It has no type and
    // therefore counts as a urinalysis, not as an ECG.
    session.reports.push({ _id: 'own' });
    await vi.advanceTimersByTimeAsync(5000);
    expect(started.status).toBe('over');
  });

  test('of which the server knows nothing keeps nobody from another one', async () => {
    const session = sessionWith(free);
    // Answers go by path here, as the number of questions before the start is given up does not
    // matter. The 404 makes the code look at the toilet instead, which shows no test either.
    session.requestHealthCenterApi.mockImplementation(async (path) => {
      if (path.includes('/start_urinalysis/')) throw new RequestError(404);
      if (path.endsWith('/reports')) return [];
      return path.endsWith('/start_urinalysis') ? sent() : free();
    });
    const started = start(session);
    await vi.advanceTimersByTimeAsync(110_000);
    expect(started.status).toBe('failed');
    void started.start();
    await vi.advanceTimersByTimeAsync(40_000);
    expect(startsOf(session)).toHaveLength(2);
  });

  // At 10 s the start is known to have arrived, but the toilet shows no test yet, so the second
  // tap follows the first start. At 400 s the toilet names a test begun at 4 s: people know of
  // that one and it has ended, so a new start is sent. A day later the kept start has expired
  // after its hour, and the third is sent without asking about the second.
  test('is sent anew for a test that people know is over, or on another day, but not for one that has yet to begin', async () => {
    const session = sessionWith(free, sent, received, free, received, testedSince(396), sent, notYet);
    start(session);
    await vi.advanceTimersByTimeAsync(10_000);
    start(session);
    await vi.advanceTimersByTimeAsync(390_000);
    expect(startsOf(session)).toHaveLength(1);
    start(session);
    await vi.advanceTimersByTimeAsync(100_000);
    expect(startsOf(session)).toHaveLength(2);
    vi.setSystemTime(Date.now() + 24 * 3600_000);
    session.answers.unshift(free);
    start(session);
    await vi.advanceTimersByTimeAsync(100);
    expect(startsOf(session)).toHaveLength(3);
  });

  // The question about the toilet's state stays open for 600 s. The toilet is free when the answer
  // comes, but more time than `STAY_MS` has passed, so the start is given up before anything is
  // sent.
  test('is not sent by a phone that wakes up, with nobody at the toilet', async () => {
    let answer = (_: unknown) => {};
    const session = sessionWith(() => new Promise((resolve) => (answer = resolve)));
    const started = start(session);
    await vi.advanceTimersByTimeAsync(1000);
    vi.setSystemTime(Date.now() + 600_000);
    answer(free());
    await vi.advanceTimersByTimeAsync(100);
    expect(started.status).toBe('failed');
    expect(startsOf(session)).toEqual([]);
  });

  // The first question never ends, so it has to be asked again. The look that confirms the start
  // comes 3 s after sending, which leaves at most 5 of the 8 s for that.
  test('does not fail because one look at the toilet got lost', async () => {
    const started = start(sessionWith(silence, free, sent, received));
    await vi.advanceTimersByTimeAsync(8000);
    expect(started.status).toBe('started');
  });

  // A refusal clears the kept start, so the second try has nothing to follow and sends at once. No
  // timer has to run, so both can be awaited.
  test('fails at once when the server refuses it, and the next try begins anew', async () => {
    const session = sessionWith(free, refuse, free, refuse);
    const refused = new ToiletStart(session, code, 'v60');
    await refused.start();
    await refused.start();
    expect(refused.status).toBe('failed');
    expect(startsOf(session)).toHaveLength(2);
  });
});

describe('the way to the scanner', () => {
  // `answer` is the index of the button pressed in the dialog: 0 puts the payment off, 1 goes to
  // pay. The result lists `leave` for `beforeNavigate`, then the arguments of `navigate`, so their
  // order is checked as well.
  async function scan(orders: number, answer = 1, isFocused = true, taps = 1) {
    const opened: unknown[] = [];
    installPhone(createMemoryPhone({ alert: { show: ({ buttons }) => void buttons[answer]!.onPress!() } }).phone);
    const unpaidOrders = Array.from({ length: orders }, (_, index) => ({ _id: `order-${index}` }));
    const navigation = { isFocused: () => isFocused, navigate: (...route: unknown[]) => opened.push(...route) };
    const orderManager = { refreshUnpaidOrders: async () => {}, unpaidOrders };
    const tap = () => goScanQRCode(navigation as never, orderManager as never, () => opened.push('leave'));
    // The taps share one `navigation`, by which `goScanQRCode` knows that an answer is still
    // awaited; three taps therefore open one screen.
    await Promise.all(Array.from({ length: taps }, tap));
    return opened;
  }

  test('leads past the orders that are not paid yet', async () => {
    expect(await scan(0)).toEqual(['leave', 'Scan']);
    expect(await scan(1)).toEqual(['leave', 'Payment', { orderId: 'order-0' }]);
    expect(await scan(2)).toEqual(['leave', 'Orders']);
    expect(await scan(2, 0)).toEqual([]);
    // A screen that lost the focus during the refresh leads nowhere, even with no order to pay.
    expect(await scan(0, 0, false)).toEqual([]);
    expect(await scan(2, 1, true, 3)).toEqual(['leave', 'Orders']);
  });

  test('ends when nobody can say whether all is paid', async () => {
    // The empty `navigation` will do, because the failed refresh ends it before the focus is asked
    // for.
    await expect(goScanQRCode({} as never, { refreshUnpaidOrders: async () => fail() } as never)).rejects.toThrow('no line');
  });
});
