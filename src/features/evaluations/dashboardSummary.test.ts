/*
 * Checks the dashboard summary model against a simulated server: how the score and its text come
 * from the indicators, and how the forms are ordered. Each test signs in a new person, writes
 * advices to the channel and polls the model, since changes arrive asynchronously.
 */
import { expect, onTestFinished, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { DashboardSummaryChannelModel } from './DashboardSummaryChannelModel';

const index = (fields: object) => ({ type: 'DashboardIndicatorControl', version: '0.1', ...fields });

async function startDashboard() {
  const world = await startWorld();
  const person = world.server.addPerson();
  const session = await world.signIn(await world.startApp(), person.profile.mobile);
  const model = new DashboardSummaryChannelModel({ name: 'dashboard', session });
  onTestFinished(() => model.stop());
  const write = (name: string, ...controls: unknown[]) =>
    world.server.channels.writeAdvice(person.uid, 'dashboard', { name, controls }, name);
  return { model, write };
}

// The mean is cut, not rounded: the root of 80 × 90 is 84.85 and gives 84. A single 0 makes the
// score 0. The 200 values of 95 guard against overflow, as their plain product is beyond what a
// number can hold.
test('the score is the geometric mean of what was measured, or else inferred', async () => {
  const { model, write } = await startDashboard();
  expect(model.summary).toMatchObject({ score: null, summaryText: '暂无数据' });
  model.foreground();
  for (const [values, score, summaryText] of [
    [[80, 90], 84, '身体状态ok，还有提升的空间'],
    [[90, 90, 90], 90, '身体状态还不错哦'],
    [[64, 0], 0, '你正处于高健康健康风险中'],
    [[60], 60, '状态有些差，去完成一下健康行动吧'],
    [[70], 70, '你目前状态一般，再加把劲吧'],
    [Array(200).fill(95), 95, '状态很棒，继续保持哦'],
    [[null, { text: '90' }], null, '暂无数据'],
  ] as const) {
    write('vc', ...values.map((value) => index({ value })));
    await expect.poll(() => model.summary).toMatchObject({ score, summaryText });
  }
  // Only the first control counts: the others have another version, another type or are null. Its
  // value is null, so infer_value gives the 95.
  write('vc', index({ value: null, infer_value: 95 }), index({ value: 10, version: '0.2' }), { type: 'Select', value: 10 }, null);
  await expect.poll(() => model.summary.score).toBe(95);
  expect(model.forms[0]!.controls).toHaveLength(1);
});

test('known forms come first, in their order, and the others by name', async () => {
  const { model, write } = await startDashboard();
  for (const name of ['sleep', 'vc', 'food', 'immunity', 'hydration']) write(name, index({ value: 1 }));
  model.foreground();
  await expect.poll(() => model.forms.map(({ name }) => name)).toEqual(['hydration', 'immunity', 'vc', 'food', 'sleep']);
});
