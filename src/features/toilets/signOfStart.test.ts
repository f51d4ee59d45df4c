/*
 * Checks on a fake clock how long `signOfStart` goes on asking and how it ends. `ask` starts the
 * wait with scripted answers and records the one outcome, and the tests then move timers and clock
 * by hand. Moving the clock without the timers stands for a phone that sleeps.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';

import { signOfStart } from './signOfStart';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const SECOND = 1000;
const begun = async () => 'begun';
const notYet = async () => undefined;
/**
 * Fails at once, whereas `silence` never settles and has to be cut off by the time limit in
 * `answerTo`.
 */
const noLine = () => Promise.reject(new Error('no line'));
const silence = () => new Promise<undefined>(() => {});

/**
 * Jumps ten minutes within a question. The patience lost is capped, so it costs as much as a
 * silent one and leaves room for more questions.
 */
const sleepsAgain = async () => {
  vi.setSystemTime(Date.now() + 600 * SECOND);
  return noLine();
};

type Answer = () => Promise<string | undefined>;

/** Asks a server that gives these answers one after the other, and then the last one again and again. */
function ask(...answers: Answer[]) {
  // The test keeps this same object, so setting `ended` on it reaches the running loop.
  const session = { ended: false };
  const question = vi.fn(() => (answers.length > 1 ? answers.shift()! : answers[0]!)());
  const outcome = vi.fn();
  // A failed wait is recorded as "unknown", which keeps it apart from `undefined`, the answer that
  // nothing has begun.
  signOfStart(session, question).then(outcome, () => outcome('unknown'));
  return { session, question, outcome };
}

// `asked` follows from the 30 s of patience: a question that fails at once costs its 1 s pause, so
// 30 of them use it up.
test.each<[what: string, answers: Answer[], sign: string | undefined, asked: number]>([
  ['it has begun while the phone slept, which has no line for 15 s', [...Array<Answer>(15).fill(noLine), begun], 'begun', 16],
  ['it has begun while the phone slept twice', [sleepsAgain, noLine, begun], 'begun', 3],
  ['it has begun while a question hung', [silence, begun], 'begun', 2],
  ['it has not begun while the phone slept', [noLine, notYet], undefined, 2],
  ['the phone has no line any more', [noLine], 'unknown', 30],
  ['the line is silent', [silence], 'unknown', 2],
])('%s', async (_, answers, sign, asked) => {
  const { question, outcome } = ask(...answers);
  // Stops in the middle of the first pause, so that the clock jumps before the first question and
  // even that one counts as late.
  await vi.advanceTimersByTimeAsync(SECOND / 2);
  vi.setSystemTime(Date.now() + 600 * SECOND);
  await vi.advanceTimersByTimeAsync(35 * SECOND);
  expect(outcome.mock.calls).toEqual([[sign]]);
  expect(question).toHaveBeenCalledTimes(asked);
});

test('a toilet has 70 s to begin, in which no question ends the wait', async () => {
  const { question, outcome } = ask(...Array<Answer>(20).fill(noLine), silence, notYet);
  await vi.advanceTimersByTimeAsync(69 * SECOND);
  expect(outcome).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2 * SECOND);
  expect(outcome.mock.calls).toEqual([[undefined]]);
  // At most 21 questions come up to and including the silent one, so more than 50 prove that
  // asking went on after it.
  expect(question.mock.calls.length).toBeGreaterThan(50);
});

test('after the sign-out nobody asks', async () => {
  const { session, question, outcome } = ask(notYet);
  await vi.advanceTimersByTimeAsync(3 * SECOND);
  session.ended = true;
  await vi.advanceTimersByTimeAsync(10 * SECOND);
  expect(outcome).toHaveBeenCalledOnce();
  // Three questions fit into 3 s. A fourth may follow, because `ended` is looked at before the
  // pause and not after it.
  expect(question.mock.calls.length).toBeLessThan(5);
});
