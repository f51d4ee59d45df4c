import { clock } from '../../ground/clock';
import { anyId, flag, number, recordOf } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { recall, remember } from './remembered';

/** So long after people have heard of a failure, another tap means the same test. Later they want a new one. */
const SAME_WISH_MS = 600_000;

/** A start that may have reached a toilet. */
export interface SentStart {
  /** When it was sent, by the server's clock. */
  at: number;
  /** By which the server knows it. Without one, its answer got lost. */
  id?: string;
  /** People have read that the toilet has taken it. */
  isTold?: boolean | null;
}

const readStart = recordOf({ at: number, until: number }, { id: anyId, isTold: flag });

/**
 * The last start on a toilet, as the account remembers it. Another test costs a chip or money, so nobody gets one before it is
 * clear what became of the last, whichever way they come back.
 */
export class LastStart {
  private readonly key: string;

  constructor(
    private readonly session: Session,
    toilet: string,
  ) {
    this.key = `last_start${toilet}`;
  }

  /** None when people want a new test by now. */
  async recall(): Promise<SentStart | undefined> {
    const start = readStart(await recall(this.session.kvStore, this.key));
    return start && clock.now() < start.until ? start : undefined;
  }

  keep(start: SentStart | null) {
    return remember(this.session.kvStore, this.key, start && { ...start, until: clock.now() + SAME_WISH_MS });
  }
}
