import { action, makeObservable, observable, observableRef, reaction, runInAction } from 'mobx';

import type { AppSpace } from '../../app/AppSpace';
import type { UserSpace } from '../../app/UserSpace';
import { AsyncLock, sleep } from '../../ground/async';
import { CONFIG, createAppRuntimeAPIRequestor, isRefusal } from '../../ground/requests';
import { phone } from '../../platform/phone';
import type { AppPushEvent } from '../../platform/pushes';
import { EventsAgent } from '../analytics/EventsAgent';
import { ApplePushProvider, UmengPushProvider, type PushProvider } from './pushProviders';

const SETTINGS_KEY = 'pushMnanagerClient'; // spelled so on people's phones
const PERMISSION_POLL_MS = 1000;
const FIRST_REPORT_MS = 1000;
const REPORT_AGAIN_MS = 10_000;

const NOTIFICATION_CATEGORIES = [
  { id: 'device_maintain', title: '设备消息' },
  { id: 'conversation', title: '会话消息' },
  { id: 'urine', title: '检测结果' },
  { id: 'message', title: '用户消息' },
] as const;

export type NotificationCategoryId = (typeof NOTIFICATION_CATEGORIES)[number]['id'];

interface ClientSettings {
  notification_categories?: Partial<Record<NotificationCategoryId, { on: boolean }>>;
  [other: string]: unknown;
}

const requestWithoutSession = createAppRuntimeAPIRequestor();

/** Registers this phone for the current account's pushes, and takes in the links that they bring. */
export class AppPushManager {
  readonly providers: Partial<Record<string, PushProvider>> = {
    umeng: new UmengPushProvider(),
    apple: new ApplePushProvider(),
  };
  /** The app's own settings, the same for every account. */
  clientSettings: ClientSettings = {};
  /** What features set for single accounts; it lasts as long as the app runs. */
  userSettings: Record<string, object> = {};
  /** Whether the phone lets the app show notifications. */
  appNotificationEnabled = false;
  private started = false;
  private readonly reportLock = new AsyncLock();
  private nextTry?: ReturnType<typeof setTimeout>;

  constructor(readonly appSpace: AppSpace) {
    makeObservable(this, {
      clientSettings: observableRef,
      appNotificationEnabled: observable,
      setClientNotificationCategoryState: action,
    });
  }

  /** Called once the person has agreed to it; before that, nothing is sent. */
  async start() {
    if (this.started) return;
    this.started = true;
    const { notificationCounter } = this.appSpace;
    notificationCounter.register(() => this.appSpace.userSpace?.session.notificationCounter.value);
    notificationCounter.autorun((unread) => this.setBadgeNumber(unread));
    phone.pushes.listen((event) => this.take(event));
    phone.pushes.setReady();
    void this.followPermission();
    void this.followChanges();
    await EventsAgent.intialize();
  }

  get clientNotificationCategories() {
    const states = this.clientSettings.notification_categories;
    return NOTIFICATION_CATEGORIES.map((category) => ({ ...category, on: states?.[category.id]?.on ?? true }));
  }

  setClientNotificationCategoryState(id: NotificationCategoryId, on: boolean) {
    const states = this.clientSettings.notification_categories;
    this.clientSettings = {
      ...this.clientSettings,
      notification_categories: { ...states, [id]: { ...states?.[id], on } },
    };
    this.appSpace.kvStore
      .setItem(SETTINGS_KEY, this.clientSettings)
      .catch((error: unknown) => console.error('The notification settings last until the app ends', error));
  }

  updateUserSettings(uid: string, settings: object = {}) {
    this.userSettings[uid] = { ...this.userSettings[uid], ...settings };
    if (this.started) void this.report(uid);
  }

  setBadgeNumber(number: number) {
    if (phone.platformName === 'ios') phone.pushes.setBadgeNumber(number);
  }

  private take(event: AppPushEvent) {
    const link = this.providers[event.provider]?.processEvent(event).openLink;
    if (link && typeof link === 'string') runInAction(() => (this.appSpace.openLink = link));
  }

  private async followPermission(): Promise<never> {
    for (;;) {
      try {
        const allowed = await phone.notifications.areAllowed();
        runInAction(() => (this.appNotificationEnabled = allowed));
      } catch (error) {
        console.warn('Cannot read whether notifications are allowed', error);
      }
      await sleep(PERMISSION_POLL_MS);
    }
  }

  private async followChanges() {
    const saved = await this.appSpace.kvStore.getItem<ClientSettings>(SETTINGS_KEY, {}).catch((error: unknown) => {
      console.error('Cannot read the notification settings', error);
      return {};
    });
    runInAction(() => (this.clientSettings = saved));
    const report = () => void this.report();
    reaction(() => this.clientSettings, report);
    reaction(() => this.appSpace.userSpace, report);
    phone.appLife.onStateChange((state) => state === 'active' && report());
    setTimeout(report, FIRST_REPORT_MS);
  }

  /** Reports run one after another, each with the state of its own moment, so that the newest one is sent last. */
  private report(uid?: string) {
    return this.reportLock.executeWithLock(async () => {
      if (uid === undefined) clearTimeout(this.nextTry);
      try {
        await this._reportStates(uid);
      } catch (error) {
        console.warn('Failed to register for pushes', error);
        // Until the server knows, this phone gets the pushes of somebody who has left. A refusal would only come again.
        if (uid === undefined && !isRefusal(error)) this.nextTry = setTimeout(() => void this.report(), REPORT_AGAIN_MS);
      }
    });
  }

  /** Tells the server about one account's settings, or whom this phone receives pushes for. */
  async _reportStates(uid?: string) {
    if (!CONFIG.app_id) return console.log('App id not ready yet');
    const udid = await phone.deviceId.getUDID();
    if (!udid) return console.log('Device id not ready yet');
    const { userSpace: current, userSpaces } = this.appSpace;
    const signedIn = userSpaces.map((userSpace) => userSpace.uid);
    this.userSettings = Object.fromEntries(Object.entries(this.userSettings).filter(([key]) => signedIn.includes(key)));

    const path = `/apps/${CONFIG.app_id}/devices/${encodeURIComponent(udid)}/push_users`;
    const reported = uid === undefined ? current : userSpaces.find((userSpace) => userSpace.uid === uid);
    if (uid === undefined) {
      const users = current ? [{ uid: current.uid }] : [];
      await requestWithoutSession(path, { request: { method: 'PUT', body: { users } } });
    }
    if (reported) await this.reportUser(reported, path);
  }

  private async reportUser({ uid, session }: UserSpace, path: string) {
    const { brand, model, isEmulator } = phone.deviceInformation;
    const providers = Object.entries(this.providers).map(([name, provider]) => [name, provider?.dumpRemoteState()]);
    const body = {
      platform: phone.platformName,
      device_info: { brand, model },
      client_settings: this.clientSettings,
      settings: this.userSettings[uid] ?? {},
      providers: Object.fromEntries(providers) as object,
      ...(isEmulator && { is_simulator: true }),
    };
    try {
      await session.requestAppRuntimeApi(`${path}/${encodeURIComponent(uid)}`, { request: { method: 'PUT', body } });
    } catch (error) {
      console.warn(`Error to report user push state for uid: ${uid}`, error);
    }
  }
}
