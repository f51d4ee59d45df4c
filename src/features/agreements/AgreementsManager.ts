import { action, computed, makeObservable, observable } from 'mobx';

import { sleep, START_PATIENCE_MS } from '../../ground/async';
import { clock } from '../../ground/clock';
import { createHealthCenterAPIRequestor } from '../../ground/requests';
import type { Preferences } from '../../ground/storage';
import type { AppPushManager } from '../pushes/AppPushManager';

const AGREED_TS = 'agreed_ts';

const request = createHealthCenterAPIRequestor();

/** The record of the person's consent. It counts unless the server has announced a later version since. */
export class AgreementsManager {
  /** The Unix second of the last consent. */
  _agreed_ts: number | null;
  /** The Unix second from which the current agreements hold; null until the server has told. */
  _current_ver: number | null = null;

  constructor(
    readonly preferences: Preferences,
    readonly appPushManager: AppPushManager,
  ) {
    this._agreed_ts = preferences.clientPreferences.get<number>(AGREED_TS);
    makeObservable<this, 'setVersion'>(this, {
      _agreed_ts: observable,
      _current_ver: observable,
      agreed: computed,
      agree: action,
      setVersion: action,
    });
    void this.check();
  }

  /** Null until it is known whether the person has agreed to the current version. */
  get agreed() {
    if (!this._agreed_ts) return false;
    return this._current_ver === null ? null : this._agreed_ts >= this._current_ver;
  }

  /** Whoever has agreed before goes on with that while the server does not tell the version. */
  async check() {
    await Promise.race([this.readVersion(), sleep(START_PATIENCE_MS)]);
    if (this.agreed !== false) this.startPushes();
  }

  agree() {
    this._agreed_ts = clock.dayjs().unix();
    this.preferences.clientPreferences
      .save(AGREED_TS, this._agreed_ts)
      .catch((error: unknown) => console.error('Failed to save the consent', error));
    this.startPushes();
  }

  private startPushes() {
    this.appPushManager.start().catch((error: unknown) => console.error('Failed to start the pushes', error));
  }

  private async readVersion() {
    try {
      const { version } = (await request<{ version: number }>('/agreements_info')) ?? {};
      if (typeof version !== 'number') throw new Error('The server named no version');
      this.setVersion(version);
    } catch (error) {
      console.error('Failed to check agreements', error);
    }
  }

  private setVersion(version: number) {
    this._current_ver = version;
  }
}
