/*
 * Checks how a questionnaire is walked through, validated and sent. Most tests build one directly
 * from a few questions and drive it with changeAnswer, goNext and goPrev. The last two load it
 * through the manager from a simulated server, because they concern requests and the form in which
 * data arrives.
 */
import { expect, test } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { HealthEvaluationManager } from '../HealthEvaluationManager';
import { inRange } from './inRange';
import { Questionnaire } from './Questionnaire';
import type { QnrQuestion } from './questions';

/**
 * Answers are indexes into this list, 0 to 3. Index 1 is the option that stands alone.
 */
const options = [{ text: 'A' }, { text: 'B', sole: true }, { text: 'C' }, { text: 'D' }];
const choice = (id: string, fields: object = {}): QnrQuestion => ({ id, type: 'radio', options, ...fields });

/**
 * There is no session behind it, so tests that use this must not submit. A report id changes what
 * assembleData returns: questions instead of answers with a qnr_id.
 */
const begin = (questions: QnrQuestion[], reportId?: string) =>
  new Questionnaire(undefined as never, { id: 'diet', questions }, reportId);

async function signedIn() {
  const world = await startWorld();
  const { uid, profile } = world.server.addPerson();
  const session = await world.signIn(await world.startApp(), profile.mobile);
  return { ...world, uid, store: new HealthEvaluationManager(session) };
}

// Option 1 of q1 has both skip_to and end, and the skip wins. In q3, option 2 points to q9, which
// doesn't exist, so there is no next. Option 0 leads back to q1, and both questions then appear
// twice in the data.
test('the answers sent are those of the way taken, even where it led back', () => {
  const first = choice('q1', { options: [{}, { skip_to: 'q3', end: true }] });
  const qnr = begin([first, choice('q2'), choice('q3', { options: [{ skip_to: 'q1' }, { end: true }, { skip_to: 'q9' }] })]);
  qnr.changeAnswer(1);
  qnr.goNext();
  qnr.changeAnswer(2);
  expect(qnr.next).toBeUndefined();
  qnr.changeAnswer(0);
  qnr.goNext();
  qnr.changeAnswer(1);
  qnr.goNext();
  qnr.changeAnswer(1);
  // This answer ends the way, and its entry must still appear only once.
  qnr.goNext();
  expect(qnr.assembleData()).toEqual({
    answers: [
      { id: 'q1', answer: 1 },
      { id: 'q3', answer: 0 },
      { id: 'q1', answer: 1 },
      { id: 'q3', answer: 1 },
    ],
    qnr_id: 'diet',
  });
});

// Tapping 3 drops the sole option 1, and tapping 1 drops 2 and 3. Where 1 and 2 were already
// chosen together, a tap on 3 just adds it. Tapping a chosen option removes it, and an empty
// choice is not valid.
test.each([
  { chosen: [1], tapped: 3, left: [3] },
  { chosen: [2, 3], tapped: 1, left: [1] },
  { chosen: [1, 2], tapped: 3, left: [1, 2, 3] },
  { chosen: [3, 2], tapped: 3, left: [2] },
  { chosen: [2], tapped: 2, left: [], valid: false },
])('a tap on $tapped makes $left of $chosen', ({ chosen, tapped, left, valid = true }) => {
  const qnr = begin([choice('q1', { type: 'multi_choice', history_answer: chosen })]);
  expect(qnr.current.valid).toBe(false);
  qnr.changeAnswer(tapped);
  expect(qnr.current).toMatchObject({ answer: left, valid });
});

// An answer of 0 counts as given and beats the earlier one, while an empty text gives way to it.
// Neither an object nor index 9 of four options can be used, so null is shown. From [2, 7, 'x']
// only the existing index 2 is left. A numeric answer must be text: 0 fails, '0' passes.
test.each<[Partial<QnrQuestion>, unknown, boolean]>([
  [{ answer: 0, history_answer: 2 }, 0, true],
  [{ answer: '', history_answer: 2 }, 2, true],
  [{ answer: { a: 1 }, history_answer: 9 }, null, false],
  [{ type: 'multi_choice', answer: [2, 7, 'x'] }, [2], true],
  [{ type: 'numeric', answer: 0 }, 0, false],
  [{ type: 'numeric', answer: '0' }, '0', true],
  [{ type: 'numeric', answer: '251', range: '[0,250]' }, '251', false],
  [{ type: 'drawing', answer: 1 }, null, false],
])('a question that brings %o shows %o', (fields, answer, valid) => {
  const qnr = begin([choice('q1'), choice('q2', fields)]);
  qnr.goNext();
  expect(qnr.current).toMatchObject({ answer, valid });
});

test('going back forgets the answer, and the one from before comes up again', () => {
  const qnr = begin([choice('q1'), choice('q2', { history_answer: 2 })]);
  qnr.goNext();
  qnr.changeAnswer(0);
  qnr.goPrev();
  // Already on the first question, so this one must change nothing.
  qnr.goPrev();
  qnr.goNext();
  expect(qnr.current.answer).toBe(2);
  // After this, the answer from before is no longer offered either.
  qnr.refreshData();
  qnr.goNext();
  expect(qnr.current.answer).toBeNull();
});

test('a report keeps what lay off the way; it is covered by the last time', () => {
  const way = choice('q1', { options: [{ skip_to: 'q3' }] });
  const qnr = begin([way, choice('2', { history_answer: 3 }), choice('q3')], 'r1');
  qnr.changeAnswer(0);
  expect(qnr.isCovered).toBe(false);
  qnr.goNext();
  qnr.changeAnswer(1);
  expect(qnr.isCovered).toBe(true);
  // The question off the way comes last, with its earlier answer. Its id is '2' for a reason: an
  // object with ids as keys would list such a key before q1 and q3.
  expect(qnr.assembleData()).toEqual({
    questions: [
      { id: 'q1', answer: 0 },
      { id: 'q3', answer: 1 },
      { id: '2', answer: 3 },
    ],
  });
});

// A square bracket includes its bound and a round one excludes it. A missing bound is open, even
// where the text breaks off as in '[5'. NaN and null lie in no range.
test.each([
  { range: '[18, 60]', inside: [18, 60], outside: [17.9, 61, NaN] },
  { range: '(0,10)', inside: [0.1, 9.9], outside: [0, 10] },
  { range: '[,100)', inside: [-5, 99], outside: [100] },
  { range: '(5,)', inside: [6, 1e9], outside: [5] },
  { range: '[5', inside: [5, 1e9], outside: [4] },
])('$range holds $inside, and not $outside', ({ range, inside, outside }) => {
  expect(inside.filter((value) => !inRange(value, range))).toEqual([]);
  expect([null, ...outside].filter((value) => inRange(value, range))).toEqual([]);
});

test('answers make one report, also when the server is not heard', async () => {
  const { server, uid, store } = await signedIn();
  // A report from a minute ago, which must not be taken for the result of the answers given below.
  server.questionnaires.addReport(uid, { qnr_id: 'anxiety', updated_time: Date.now() / 1000 - 60 });
  const qnr = (await store.getQnr('anxiety'))!;
  for (let nth = 0; nth < 3; nth++) {
    qnr.changeAnswer(0);
    qnr.goNext();
  }
  const posts = () => server.requestsTo('POST', /questionnaires$/);

  server.next('POST', /questionnaires$/, { status: 400 });
  await expect(qnr.submit()).rejects.toMatchObject({ status: 400 });
  // A cut request leaves open whether the answers were stored. The next submit therefore reads the
  // list of reports first, and while that fails it sends nothing: the count stays at 2. Once the
  // list can be read, the third POST goes out.
  server.next('POST', /questionnaires$/, { cut: true });
  await expect(qnr.submit()).rejects.toThrow();
  server.next('POST', /questionnaires$/, { withoutLength: true });
  server.next('GET', /questionnaires$/, { status: 400, times: 2 });
  await expect(qnr.submit()).rejects.toThrow();
  expect(posts()).toHaveLength(2);
  await expect(qnr.submit()).rejects.toThrow();
  expect(posts()).toHaveLength(2);
  const report = await qnr.submit();
  expect(report).toMatchObject({ qnr_id: 'anxiety', grading: { index: 0 } });
  qnr.changeAnswer(0); // a tap on the option that is chosen
  // Unchanged answers give back the very same report object, without another request.
  expect(await qnr.submit()).toBe(report);
  expect(posts()).toHaveLength(3);

  qnr.changeAnswer(3);
  const other = await qnr.submit();
  expect(other!.id).not.toBe(report!.id);

  // The next answers follow at once, and get lost.
  qnr.changeAnswer(1);
  server.next('POST', /questionnaires$/, { cut: true });
  await expect(qnr.submit([other!, report!])).rejects.toThrow();
  expect(await qnr.submit()).toMatchObject({ qnr_id: 'anxiety' });
});

// The server sends skip_to as the number 3, while the question's id is the text '3'. Both must be
// text after loading, or the jump would not find its question at index 2.
test('an answer leads on also where an id is a text here and a number there', async () => {
  const { server, store } = await signedIn();
  const questions = [{ ...choice('1'), options: [{ text: 7, skip_to: 3 }] }, choice('2'), choice('3')];
  server.next('GET', /questionnaires\/anxiety$/, { fields: { questions } });
  const qnr = (await store.getQnr('anxiety'))!;
  qnr.changeAnswer(0);
  expect(qnr.current.question.options).toEqual([{ text: '7', skip_to: '3' }]);
  expect(qnr.next?.idx).toBe(2);
});
