import { action, computed, makeObservable, observable } from 'mobx';

import type { AppPushManager } from '../pushes/AppPushManager';
import { createHealthCenterAPIRequestor, serverTime } from '../../ground/requests';
import type { Preferences } from '../../ground/storage';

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

  async check() {
    try {
      const { version } = (await request<{ version: number }>('/agreements_info')) ?? {};
      if (typeof version !== 'number') throw new Error('The server named no version');
      this.setVersion(version);
      if (this.agreed) await this.appPushManager.start();
    } catch (error) {
      console.error('Failed to check agreements', error);
    }
  }

  agree() {
    this._agreed_ts = Math.floor(serverTime() / 1000);
    this.preferences.clientPreferences
      .save(AGREED_TS, this._agreed_ts)
      .catch((error: unknown) => console.error('Failed to save the consent', error));
    this.appPushManager.start().catch((error: unknown) => console.error('Failed to start the pushes', error));
  }

  private setVersion(version: number) {
    this._current_ver = version;
  }
}
