/*
 * Drives the single tests of a `ToiletTestTask` against a toilet played by a fake HTTP client, and
 * checks what is asked, when, and what is kept. `beside` builds the task and its toilet together.
 * Time is faked, so timeouts and polling can be checked to the millisecond. A run first asks the
 * status route who answers, and sends its command only if that is the toilet of the task.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { NetworkError, type HttpRequest } from '../../platform/http';
import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import { ToiletTestTask } from './ToiletTestTask';

const STATUS = 'GET /service/api/status';
const URINE = 'POST /director/api/urinalysis';
/**
 * `t1` is the `test_id` that the toilet returns for `URINE` in the tests below.
 */
const RESULT = 'GET /director/api/urinalysis/t1';
const COVER = 'POST /director/api/pipelines/open_cover/execution';
const DRAIN = 'POST /director/api/pipelines/toilet_drain/execution';
const LOOP = 'POST /director/api/pipelines/toilet_test_loop/execution';

/**
 * The part behind the dot is the serial number of the task, `A1B2`. An answer that ends in `C3D4`
 * counts as another toilet.
 */
const itself = { device_id: 'kyv-toilet-device.A1B2' };
/**
 * Never settles, so a wait for it can end only through a timeout in the tested code.
 */
const silence = new Promise<never>(() => {});

type Answer = object | Promise<never> | undefined;

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

/** A toilet that gives these answers, one after the other, the last one again and again. */
function beside(answers: Record<string, Answer | Answer[]>) {
  const asked: string[] = [];
  async function request(url: string, { method }: HttpRequest) {
    const question = `${method} ${url.slice('http://10.0.0.7'.length)}`;
    asked.push(question);
    // Without an answer of its own, `STATUS` names the right toilet and any other question gets an
    // empty success. `flat` turns a single answer into a list of one.
    const given = [answers[question] ?? (question === STATUS ? itself : {})].flat() as Answer[];
    const count = asked.filter((other) => other === question).length;
    // With three answers, the third question takes index 2, and so does each one after it.
    const answer = await given[Math.min(count, given.length) - 1];
    if (answer instanceof Error) throw answer;
    // An answer without `body` is the body itself, sent with status 200. The defaults replace only
    // undefined, so an explicit `body: null` really arrives as null.
    const { status = 200, body = answer } = answer as { status?: number; body?: unknown };
    return { status: Number(status), header: () => null, json: async () => body };
  }
  installPhone(createMemoryPhone({ http: { ...createMemoryPhone().phone.http, request } }).phone);
  const save = vi.fn(async () => {});
  const task = new ToiletTestTask({ type: 'testing_toilet', created: 5, sn: 'A1B2', ip: '10.0.0.7' }, { save });
  const view = (id: string) => task.subTests.find((subTest) => subTest.id === id)!;
  return { task, save, asked, view, run: (id: string) => view(id).execute() };
}

test('a test asks who answers, tells the toilet once, and is kept', async () => {
  const { task, save, asked, view, run } = beside({});
  expect(task).toMatchObject({ id: 'testing_toilet.A1B2.5', status: 'init' });
  const running = run('open_cover');
  // Comes while the first run is under way, and must add neither a question nor a save.
  void run('open_cover');
  expect([view('open_cover').status, task.status]).toEqual(['running', 'running']);
  await running;
  expect(asked).toEqual([STATUS, COVER]);
  expect(task.json.tests).toEqual({ open_cover: { status: 'success', error: null } });
  expect(save).toHaveBeenCalledOnce();
});

// The number in each row says how often the command itself goes out: 0 if the check of the toilet
// fails, otherwise 1.
test.each<[string, Record<string, Answer>, number, string]>([
  ['another toilet answers', { [STATUS]: { device_id: 'kyv-toilet-device.C3D4' } }, 0, '设备IP已改变，请重新创建任务'],
  ['something else answers', { [STATUS]: { name: 'router' } }, 0, '设备IP已改变，请重新创建任务'],
  ['nobody is there', { [STATUS]: new NetworkError() }, 0, '网络异常，请重试'],
  ['it says why', { [COVER]: { status: 500, body: { error: '水泵故障', status: 'FAILED' } } }, 1, 'API返回错误码: 500: 水泵故障'],
  ['it does not say why', { [COVER]: { status: 500, body: null } }, 1, 'API返回错误码: 500'],
  ['it never ends', { [COVER]: silence }, 1, '执行超时'],
])('when %s, the test says so', async (_, answers, orders, error) => {
  const { task, asked, run } = beside(answers);
  const running = run('open_cover');
  // Has to come before the await, since in the row with `silence` nothing but the faked time ends
  // the run.
  await vi.advanceTimersByTimeAsync(15_000);
  await running;
  expect(task.json.tests).toEqual({ open_cover: { status: 'error', message: null, error } });
  expect(asked.filter((question) => question === COVER)).toHaveLength(orders);
});

test('a toilet that keeps silent is asked four times who it is', async () => {
  const { asked, view, run } = beside({ [STATUS]: silence });
  void run('open_cover');
  // One millisecond short of the end. The four questions share 20 seconds before the test gives
  // up.
  await vi.advanceTimersByTimeAsync(19_999);
  expect(view('open_cover').status).toBe('running');
  await vi.advanceTimersByTimeAsync(1);
  expect(view('open_cover')).toMatchObject({ status: 'error', error: '执行超时' });
  expect(asked).toEqual(Array(4).fill(STATUS));
});

const result = (status: string, result: unknown) => ({ status: 200, body: { status, result } });
/**
 * The null entry in front checks that a list with useless items is still searched to the end.
 */
const sugar = (value: unknown) => result('OK', [null, { term_id: 'GLU_SQ', value }]);
const missing = { status: 404, body: {} };

// The first question for the result comes after 15 seconds and the next ones 10 seconds apart, so
// the third falls at 35. The 59th falls at 595 seconds, and at 605 the wait ends without another.
// A sugar of 0 is a value, not a missing one.
test.each<[string, Answer[], seconds: number, questions: number, object]>([
  ['takes a while', [missing, missing, sugar(5.6)], 35, 3, { status: 'success', message: '葡萄糖：5.6' }],
  ['cannot be read once', [{ status: 503, body: {} }, sugar(0)], 25, 2, { status: 'success', message: '葡萄糖：0' }],
  ['lacks the sugar', [result('OK', [])], 15, 1, { status: 'error', error: '无法在结果中找到葡萄糖值' }],
  ['is a failure', [result('FAILED', '试纸用尽')], 15, 1, { status: 'error', error: '试纸用尽' }],
  ['never comes', [missing], 605, 59, { status: 'error', error: '请求结果超时' }],
])('a result of the urinalysis that %s', async (_, results, seconds, questions, outcome) => {
  const { asked, view, run } = beside({ [URINE]: { test_id: 't1' }, [RESULT]: results });
  void run('urine');
  // Stops 1 ms early, to show that the test ends at the given second and not before.
  await vi.advanceTimersByTimeAsync(seconds * 1000 - 1);
  expect(view('urine').status).toBe('running');
  await vi.advanceTimersByTimeAsync(1);
  expect(view('urine')).toMatchObject(outcome);
  expect(asked).toEqual([STATUS, URINE, ...Array<string>(questions).fill(RESULT)]);
});

test('the loop counts as soon as it was asked for, and tests that end together are all kept', async () => {
  const { task, run } = beside({ [LOOP]: silence, [DRAIN]: { status: 500, body: {} } });
  // `LOOP` never gets an answer, yet this await ends, which shows that the loop does not wait for
  // one.
  await Promise.all([run('toilet_test_loop'), run('toilet_drain'), run('open_cover')]);
  expect(task.json.tests).toMatchObject({
    toilet_test_loop: { status: 'success' },
    toilet_drain: { status: 'error' },
    open_cover: { status: 'success' },
  });
  // Gives a late timeout of the silent request its chance to overwrite the success, which must not
  // happen.
  await vi.advanceTimersByTimeAsync(15_000);
  expect(task.json.tests?.toilet_test_loop).toEqual({ status: 'success', error: null });
});

test('a second try replaces what the first has left', async () => {
  // The first try gets the error and the second an empty success, after which nothing of the error
  // text may remain.
  const { task, run } = beside({ [COVER]: [{ status: 500, body: { error: '卡住' } }, {}] });
  await run('open_cover');
  await run('open_cover');
  expect(task.json.tests).toEqual({ open_cover: { status: 'success', error: null } });
});

// The failed `test_sample` does not spoil the first row, and without `urine` the second is
// unfinished. In the last row the error outweighs the missing `waterOverflow`.
test.each([
  ['success', { open_cover: 'success', waterOverflow: 'success', urine: 'success', test_sample: 'error' }],
  ['unfinished', { open_cover: 'success', waterOverflow: 'success', test_sample: 'error' }],
  ['unfinished', { toilet_test_loop: 'success' }],
  ['error', { open_cover: 'success', urine: 'error' }],
] as const)('a task is %s with %j', (status, ended) => {
  const tests = Object.fromEntries(Object.entries(ended).map(([id, status]) => [id, { status }]));
  // Needs no context, as nothing is run or saved: the status follows from the stored results
  // alone.
  expect(new ToiletTestTask({ type: 'testing_toilet', sn: 'A', ip: 'B', tests }).status).toBe(status);
});
