import { clock, CLOCK_DOUBT } from '../../ground/clock';
import { anyId, flag, number, recordOf, type Read } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { recall, remember } from './remembered';
import { TestReportsAdapter } from './results/reports/TestReportsAdapter';

/** So long after people have heard of a start, another tap means the same test. Later they want a new one. */
const SAME_WISH_MS = 3600_000;

/** A start that may have reached a toilet, and when it was sent. Public toilets give it an id, unless the answer got lost. */
const readStart = recordOf({ at: number, until: number }, { id: anyId, isTold: flag });
export type SentStart = Omit<Read<typeof readStart>, 'until'>;

/**
 * The last start on a toilet, as the account remembers it. Another test costs a chip or money, so nobody gets one before people
 * know what became of the last, whichever way they come back.
 */
export const lastStartOn = (toilet: string, { kvStore }: Session) => ({
  async recall(): Promise<SentStart | undefined> {
    const start = readStart(await recall(kvStore, `last_start${toilet}`));
    return start && clock.now() < start.until ? start : undefined;
  },
  keep: (start: SentStart | null) =>
    remember(kvStore, `last_start${toilet}`, start && { ...start, until: clock.now() + SAME_WISH_MS }),
});

/** Whether the start has led to a test that is over: toilets and lists of tests soon forget it, but its report stays. */
export async function hasReport({ at }: SentStart, session: Session, testType = 'urinalysis') {
  const reports = await new TestReportsAdapter(session).query({ startTime: at - CLOCK_DOUBT * 1000 });
  return reports.some(({ type = '' }) => /^ecg/i.test(type) === (testType === 'ecg'));
}
