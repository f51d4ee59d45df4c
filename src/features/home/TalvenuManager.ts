import { action, makeObservable, observable, reaction, runInAction } from 'mobx';

import { number, recordOf, text } from '../../ground/readers';
import type { Session } from '../../ground/session';

const STORAGE_KEY = 'talvenu_greeting_data';

const readKept = recordOf({}, { status: number, greeting: text, timestamp: number });

/** How the person feels today, as they have said, and which part of the spectrum is to open. */
export class TalvenuManager {
  readonly session: Session;
  /** The level of the mood; 0 while nobody has asked. */
  _status = 0;
  _greeting = '';
  /** When the day of this mood began. */
  timestamp = 0;
  /** The part of the spectrum that is wanted, anew each time that the count rises. */
  typeIndex = 0;
  typeIndexCount = 0;
  private isStopped = false;
  private stopSaving = () => {};

  constructor({ session }: { session: Session }) {
    this.session = session;
    makeObservable(this, {
      _status: observable,
      _greeting: observable,
      timestamp: observable,
      typeIndex: observable,
      typeIndexCount: observable,
      saveStatus: action,
      saveGreeing: action,
      saveTimestamp: action,
    });
  }

  async start() {
    const wasRead = await this.restore();
    if (this.isStopped) return;
    this.stopSaving = reaction(
      () => ({ status: this._status, greeting: this._greeting, timestamp: this.timestamp }),
      (kept) => void this.session.kvStore.setItem(STORAGE_KEY, kept).catch(() => {}),
      // What could not be read may still be there.
      { fireImmediately: wasRead },
    );
  }

  stop() {
    this.isStopped = true;
    this.stopSaving();
  }

  saveStatus(level: number) {
    this._status = level;
  }

  saveGreeing(greeting: string) {
    this._greeting = greeting;
  }

  saveTimestamp(timestamp: number) {
    this.timestamp = timestamp;
  }

  private async restore() {
    try {
      const kept = readKept(await this.session.kvStore.getItem(STORAGE_KEY)) ?? {};
      runInAction(() => {
        this._status = kept.status ?? 0;
        this._greeting = kept.greeting ?? '';
        this.timestamp = kept.timestamp ?? 0;
      });
      return true;
    } catch (error) {
      console.error('Cannot read the greeting', error);
      return false;
    }
  }
}
