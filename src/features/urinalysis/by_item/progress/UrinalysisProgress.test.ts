import { describe, expect, test } from 'vitest';

import { UrinalysisProgress } from './UrinalysisProgress';

const at = (...statuses: string[]) => ({ procs: statuses.map((status) => ({ status })) });

function pass(test: UrinalysisProgress, seconds: number) {
  for (let second = 0; second < seconds; second++) test.tick();
}

test('the bar climbs to the goal of each phase, jumps to the next one, and leaves the last minute to the report', () => {
  const test = new UrinalysisProgress(null, { urineItem: { duration: 300 } });
  expect(test).toMatchObject({ share: 0.1, message: '尿检模块启动中', visibleTime: false });
  test.analyse(at('collecting'));
  pass(test, 20);
  expect(test).toMatchObject({ progress: 50, message: '采样中' });
  test.analyse(at('analyzing'));
  pass(test, 1);
  expect(test).toMatchObject({ progress: 121, minutesLeft: 3, visibleTime: true });
  pass(test, 200);
  expect(test).toMatchObject({ share: 0.8, minutesLeft: 1 });
  test.analyse(at('success'));
  pass(test, 1);
  const completed = { share: 0.8, message: '检测完成', tip: '正在生成报告' };
  expect(test).toMatchObject(completed);
  test.analyse(null);
  expect(test).toMatchObject(completed);
});

test('opened in the middle of a test, it begins at the goal of that phase and never goes back', () => {
  const test = new UrinalysisProgress(at('analyzing'), undefined);
  expect(test).toMatchObject({ duration: 300, share: 0.9, minutesLeft: 1 });
  test.analyse(at('success'));
  pass(test, 5);
  expect(test.share).toBe(0.9);
});

test('the bar stands still while the guide is open, and the seconds count on', () => {
  const test = new UrinalysisProgress(null, null);
  test.analyse(at('collecting'));
  test.openGuide(true);
  pass(test, 10);
  expect(test.progress).toBe(30);
  test.openGuide(false);
  pass(test, 1);
  expect(test.progress).toBe(41);
});

test('a failure is told once; before that, a test that is still being started counts as such', () => {
  const test = new UrinalysisProgress(at('triggering', 'analyzing'), null);
  expect(test.message).toBe('尿检模块启动中');
  test.analyse({ ...at('failed'), error: { message: '采样失败' } });
  test.analyse(null);
  expect(test).toMatchObject({ visible: true, message: '采样失败' });
  test.closeFailure();
  test.analyse({ ...at('failed'), error: { message: '采样失败' } });
  expect(test.visible).toBe(false);
});

describe('an earlier test that has failed', () => {
  const failed = { procs: [{ status: 'failed', action_id: 'old' }], error: { message: '采样失败' } };
  const running = { ...failed, procs: [...failed.procs, { status: 'collecting', action_id: 'new' }] };
  const failedToo = { procs: [{ status: 'failed', action_id: 'new' }], error: { message: '水压不足' } };

  test.each([{ actionId: 'new' }, {}])('is not taken for the one that was started with %j', (params) => {
    const test = new UrinalysisProgress(failed, params);
    expect(test).toMatchObject({ visible: false, message: '尿检模块启动中' });
    test.analyse(running);
    expect(test).toMatchObject({ visible: false, message: '采样中' });
    test.analyse(failedToo);
    expect(test).toMatchObject({ visible: true, message: '水压不足' });
  });
});

test('a test whose start is known is followed though others are listed around it', () => {
  const among = (status: string) => ({
    procs: [
      { status: 'triggering', action_id: 'before' },
      { status, action_id: 'own', test_item_info: { duration: 120 } },
      { status: 'failed', action_id: 'after', test_item_info: { duration: 600 } },
    ],
    error: { message: '水压不足' },
  });
  const test = new UrinalysisProgress(among('triggering'), { actionId: 'own' });
  expect(test).toMatchObject({ duration: 120, message: '尿检模块启动中' });
  test.analyse(among('collecting'));
  expect(test).toMatchObject({ visible: false, message: '采样中' });
});

test.each([
  [{ procs: [{ test_item_info: { duration: 120, modules: [{ module: 'ECG' }] } }] }, { duration: 240 }, 120, ['ECG']],
  [null, { duration: 0, modules: 'none' }, 300, ['urinalysis']],
  [{ message: 'no procs' }, false, 300, ['urinalysis']],
])('the running test %j wins over the item %j of the route', (report, item, duration, modules) => {
  expect(new UrinalysisProgress(report, { urineItem: item })).toMatchObject({ duration, modules });
});
