import { sleep, timeout } from '../../ground/async';
import { stopwatch } from '../../ground/clock';
import { USUAL_PATIENCE_MS } from '../../ground/requests';
import type { Session } from '../../ground/session';

/** How long a toilet has to begin a test. Nobody may start another before: it would use up a second chip, or be paid, too. */
export const TIME_TO_BEGIN_MS = 70_000;
/** So many may fail once the time is up. */
const LAST_QUESTIONS = 10;

/**
 * Asks for a sign that a toilet has begun, and completes with the first one, or with nothing when there was time enough. Only
 * an answer can say that: a phone that was put away wakes up late, when the toilet may have begun long ago, and has no line
 * at first.
 */
export async function signOfStart<Sign>(
  session: Pick<Session, 'ended'>,
  ask: () => Promise<Sign>,
  { timeoutMillis = TIME_TO_BEGIN_MS, everyMillis = 1000 } = {},
) {
  const waited = stopwatch();
  let failures = 0;
  while (failures < LAST_QUESTIONS && !session.ended) {
    await sleep(everyMillis);
    const isLate = waited() >= timeoutMillis;
    try {
      const sign = await Promise.race([ask(), timeout(USUAL_PATIENCE_MS)]);
      if (sign || isLate) return sign || undefined;
    } catch (error) {
      console.warn('Nobody can say whether the toilet has begun', error);
      if (isLate) failures++;
    }
  }
  return undefined;
}
