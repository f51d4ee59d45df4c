import { expect, test } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { BasicTestEvaluationManager } from './BasicTestEvaluationManager';

const ANSWERS = /questionnaires\/urine_frequency$/;
const TIP = '填写信息，获取科学检测计划 >';

test('people are invited until they have answered, and after a failure not by an old tip', async () => {
  const { server, startApp, signIn } = await startWorld();
  const store = new BasicTestEvaluationManager(await signIn(await startApp(), server.addPerson().profile.mobile));
  const tipAfter = async (answer: object) => {
    server.next('GET', ANSWERS, answer);
    await store.queryTestEvalText();
    return store.tipText;
  };
  const answered = { json: { properties: { id: 'its' } } };
  expect(await tipAfter(answered)).toBeNull();
  expect(await tipAfter({ json: { properties: {} } })).toBe(TIP);
  expect(await tipAfter(answered)).toBe(TIP);
  expect(await tipAfter({ status: 400 })).toBeNull();
  expect(await tipAfter(answered)).toBeNull();
});
