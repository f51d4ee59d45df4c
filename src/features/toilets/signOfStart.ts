import { sleep, timeout, TimeoutError } from '../../ground/async';
import { stopwatch } from '../../ground/clock';
import { USUAL_PATIENCE_MS } from '../../ground/requests';
import type { Session } from '../../ground/session';

/** How long a toilet has to begin a test. Nobody may start another before: it would use up a second chip, or be paid, too. */
export const TIME_TO_BEGIN_MS = 70_000;
/** Once the time is up, so long may no answer come. */
const LAST_PATIENCE_MS = 30_000;
const SECOND_TRY_MS = 4000;

/**
 * Asks for a sign that a toilet has begun, and completes with the first one, or with nothing when there was time enough. Only
 * an answer can say that: a phone that was put away wakes up late, when the toilet may have begun long ago, and has no line
 * at first. Without an answer it fails.
 */
export async function signOfStart<Sign>(
  session: Pick<Session, 'ended'>,
  ask: () => Promise<Sign>,
  { timeoutMillis = TIME_TO_BEGIN_MS, everyMillis = 1000 } = {},
) {
  const waited = stopwatch();
  let patience = LAST_PATIENCE_MS;
  while (patience > 0 && !session.ended) {
    await sleep(everyMillis);
    const isLate = waited() >= timeoutMillis;
    const asked = stopwatch();
    try {
      const sign = await answerTo(ask);
      if (sign || isLate) return sign || undefined;
    } catch (error) {
      console.warn('Nobody can say whether the toilet has begun', error);
      // The phone can fall asleep again, which costs no more than a silent question.
      if (isLate) patience -= everyMillis + Math.min(asked(), USUAL_PATIENCE_MS);
    }
  }
  throw new TimeoutError('Nobody can say whether the toilet has begun');
}

/** Fails when it does not come while somebody waits for it: what a phone hears as it wakes up starts nothing. */
export async function answerTo<Answer>(ask: () => Promise<Answer>) {
  const waited = stopwatch();
  const answer = await Promise.race([ask(), timeout(USUAL_PATIENCE_MS)]);
  if (waited() > USUAL_PATIENCE_MS) throw new TimeoutError('The answer came too late');
  return answer;
}

/** For the look before a start. An answer can get lost, so a question that stays open is put a second time. */
export function answerBeforeStart<Answer>(ask: () => Promise<Answer>) {
  let isAnswered = false;
  const first = ask().finally(() => (isAnswered = true));
  const second = sleep(SECOND_TRY_MS).then(() => (isAnswered ? first : ask()));
  return answerTo(() => Promise.race([first, second]));
}
