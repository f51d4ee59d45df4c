import { makeObservable, observable, observableRef, runInAction } from 'mobx';

import { Dialog } from '../../common/components/dialogs/Dialog';
import { sleep } from '../../ground/async';
import type { Session } from '../../ground/session';
import { phone } from '../../platform/phone';
import type { Coordinates } from '../../platform/position';
import type { HeadLineManager } from './HeadLineManager';
import type { SpectrumData } from './spectrumData';

/** Where the latest weather lies for the calendar. */
export const WEATHER_KEY = 'weather_data';

const reasons = {
  android: '在设置-应用-澜栖-权限中开启定位权限，以正常使用定位功能',
  ios: '请在iPhone的“设置-隐私-定位服务”选项中，允许澜栖使用定位',
};

const textOf = ({ latitude, longitude }: Coordinates) => `${latitude},${longitude}`;

interface PositionMonitorParts {
  session: Session;
  headLineManager: HeadLineManager;
}

/** Follows the phone while a screen shows the weather, and asks for that of each new place. */
export class PositionMonitor {
  /** The last place that the weather was wanted for: latitude and longitude, joined by a comma. */
  position: string | null = null;
  /** The screen waits for the first place. */
  loading = true;
  loadingSpectrum = false;
  data: SpectrumData | null = null;
  /** What to ask for once the first place is known. */
  protected readonly firstQuery: { full?: boolean; weatherOnly?: boolean } = { weatherOnly: true };
  /** In milliseconds. */
  protected readonly patience: number = 2000;
  private isStopped = false;
  private stopFollowing = () => {};

  constructor(private readonly parts: PositionMonitorParts) {
    makeObservable(this, {
      position: observable,
      loading: observable,
      loadingSpectrum: observable,
      data: observableRef,
    });
  }

  async monitorPosition() {
    this.set({ loading: true });
    const isAllowed = await this.checkPermission().catch((error: unknown) => console.error('Cannot ask for the position', error));
    if (!isAllowed || this.isStopped) return this.set({ loading: false });

    void sleep(this.patience).then(() => this.stopWaiting());
    void this.takeFirstPosition();
    this.stopFollowing = phone.position.follow((place) => this.follow(textOf(place)));
  }

  stop() {
    this.isStopped = true;
    this.stopFollowing();
  }

  async checkPermission() {
    return (await this._grantLocationPermission()) && (await this._enableLocationService());
  }

  async getLocationGranted() {
    return (await phone.permissions.check('location')) === 'granted';
  }

  async _grantLocationPermission() {
    if (await this.getLocationGranted()) return true;
    return (await phone.permissions.request('location', reasons[phone.platformName])) === 'granted';
  }

  async getLocationEnabled() {
    return phone.platformName !== 'android' || phone.locationSetting.isOn();
  }

  async _enableLocationService() {
    if (await this.getLocationEnabled()) return true;
    const texts = { title: '权限申请', message: '请打开定位功能以获取环境数据', confirmText: '设置' };
    // It is about the phone, and a guide can open just as it is asked.
    return (await Dialog.confirm({ ...texts, outlives: 'screen' })) === 'confirm' && phone.locationSetting.openSettings();
  }

  /** One query at a time: what is asked meanwhile is dropped. */
  async fetchData(position = this.position, { full = false, weatherOnly = false } = {}) {
    if (this.loadingSpectrum) return;
    this.set({ loadingSpectrum: true });
    const data = await this.parts.headLineManager.queryData({ cityLocation: position, forceAll: full, weatherOnly });
    this.set({ loadingSpectrum: false });
    if (!data || JSON.stringify(data) === JSON.stringify(this.data)) return;
    this.set({ data });
    if (data.env_data) await this.keepWeather(data.env_data);
  }

  private async takeFirstPosition() {
    try {
      const position = textOf(await phone.position.current());
      if (this.isStopped) return;
      await this.fetchData(position, this.firstQuery);
      this.set({ position });
    } catch (error) {
      console.warn('The phone does not say where it is', error);
    }
    this.set({ loading: false });
  }

  /** Its patience is at an end. */
  protected stopWaiting() {
    if (this.position) this.set({ loading: false });
  }

  /** The phone is somewhere else. */
  protected async onMove(position: string) {
    await this.fetchData(position, { weatherOnly: true });
    this.set({ position });
  }

  private follow(position: string) {
    if (position !== this.position && !this.isStopped) void this.onMove(position);
  }

  private async keepWeather(weather: SpectrumData[string]) {
    const { session } = this.parts;
    if (session.ended) return;
    await session.kvStore
      .setItem(WEATHER_KEY, weather)
      .catch((error: unknown) => console.error('Cannot keep the weather', error));
  }

  protected set(changes: Partial<Pick<PositionMonitor, 'position' | 'loading' | 'loadingSpectrum' | 'data'>>) {
    runInAction(() => Object.assign(this, changes));
  }
}
