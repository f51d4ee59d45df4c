import { action, makeObservable, observable, observableRef } from 'mobx';

import { EventsAgent } from '../features/analytics/EventsAgent';
import { phone } from '../platform/phone';
import { AgreementsManager } from '../features/agreements/AgreementsManager';
import { assert } from '../ground/async';
import { EndpointManager } from '../features/endpoints/EndpointManager';
import type { Hooks } from '../navigation/Hooks';
import type { UserProfileModel } from '../features/mine/profile/UserProfileModel';
import { AppPushManager } from '../features/pushes/AppPushManager';
import { RouteRegistry } from '../navigation/RouteRegistry';
import { Session } from '../ground/session';
import { ExperimentsSettings, ThemeSettings } from '../ground/settings';
import { AppPreferenceKeys, FileStore, KVStore, NotificationCounter, Preferences } from '../ground/storage';
import { UpdateChecker } from '../features/updates/UpdateChecker';
import { UserSpace } from './UserSpace';

const CHINESE = 'zh-CN';

export interface SavedAppState {
  /** The current account; null when nobody is signed in. */
  uid: string | null;
  /** Every signed-in account, the one that joined last first. */
  uids: string[];
}

/** What the app owns and every session is given. */
export interface AppContextRecord {
  kvStore: KVStore;
  preferences: Preferences;
  fileStore: FileStore;
  notificationCounter: NotificationCounter;
  endpointManager: EndpointManager;
}

interface AppSpaceParts {
  hooks: Hooks;
  appContext: AppContextRecord;
  sessions: Session[];
  currentSession?: Session;
}

/** What lives as long as the process: the app's own services, and the accounts that are signed in on this phone. */
export class AppSpace {
  userSpace: UserSpace | null = null;
  userSpaces: UserSpace[] = [];
  /** A link that waits to be opened. Whoever opens it sets it back to null first. */
  openLink: string | null = null;
  canSpeakChinese = false;

  readonly appContext: AppContextRecord;
  readonly preferences: Preferences;
  readonly kvStore: KVStore;
  readonly fileStore: FileStore;
  readonly endpointManager: EndpointManager;
  readonly notificationCounter: NotificationCounter;
  readonly themeSettings: ThemeSettings;
  readonly experimentsSettings: ExperimentsSettings;
  readonly routes = new RouteRegistry();
  readonly updateChecker = new UpdateChecker();
  readonly appPushManager: AppPushManager;
  readonly agreementsManager: AgreementsManager;
  readonly _hooks: Hooks;

  static async create({ hooks }: { hooks: Hooks }) {
    const kvStore = KVStore.createAppStore();
    const preferences = await Preferences.createAppPreferences();
    const fileStore = await FileStore.createAppStore();
    const notificationCounter = new NotificationCounter();
    const endpointManager = new EndpointManager(preferences);
    const appContext = { kvStore, preferences, fileStore, notificationCounter, endpointManager };

    const { uid, uids = [] } = preferences.getItem<Partial<SavedAppState>>(AppPreferenceKeys.APP_STATE, {});
    const sessions = await restoreSessions(uids, appContext);
    const currentSession = sessions.find((session) => session.uid === uid) ?? sessions[0];
    await saveAppState(preferences, currentSession, sessions);

    return new AppSpace({ hooks, appContext, sessions, currentSession });
  }

  constructor({ hooks, appContext, sessions, currentSession }: AppSpaceParts) {
    assert(hooks, 'Hooks cannot be empty');
    assert(!currentSession || sessions.includes(currentSession), 'The current session must be one of the sessions');
    this.appContext = appContext;
    this.preferences = appContext.preferences;
    this.kvStore = appContext.kvStore;
    this.fileStore = appContext.fileStore;
    this.endpointManager = appContext.endpointManager;
    this.notificationCounter = appContext.notificationCounter;
    this.themeSettings = new ThemeSettings(this.preferences);
    this.experimentsSettings = new ExperimentsSettings(this.preferences);
    this.appPushManager = new AppPushManager(this);
    this.agreementsManager = new AgreementsManager(this.preferences, this.appPushManager);
    this._hooks = hooks;
    makeObservable<this, 'enter'>(this, {
      userSpace: observableRef,
      userSpaces: observableRef,
      openLink: observable,
      enter: action,
      switchUserSpace: action,
      _removeUserSpace: action,
    });

    hooks.callHooks('onAppCreate', this);
    void this.findChineseVoice();
    this.userSpaces = sessions.map((session) => this.createUserSpace(session));
    this.userSpace = this.userSpaces.find(({ session }) => session === currentSession) ?? this.userSpaces[0] ?? null;
    EventsAgent.observeAppSpace(this);
    hooks.callHooks('onAppStart', this);
  }

  get backgroundUserSpaces() {
    return this.userSpaces.filter((userSpace) => userSpace !== this.userSpace);
  }

  /** Takes in an account that has just signed in, and shows it. */
  async joinUserSpace(session: Session, { profile }: { profile?: UserProfileModel } = {}) {
    if (this.find(session.uid)) throw new Error(`UserSpace with uid ${session.uid} already exists`);
    this.enter(this.createUserSpace(session, profile));
  }

  switchUserSpace(uid: string) {
    const userSpace = this.find(uid);
    if (!userSpace) return;
    this.userSpace = userSpace;
    void this._dumpAppState();
  }

  _removeUserSpace(userSpace: UserSpace) {
    this.userSpaces = this.userSpaces.filter((other) => other !== userSpace);
    if (this.userSpace === userSpace) this.userSpace = this.userSpaces[0] ?? null;
    void this._dumpAppState();
  }

  async _dumpAppState() {
    await saveAppState(this.preferences, this.userSpace, this.userSpaces);
  }

  private enter(userSpace: UserSpace) {
    this.userSpaces = [userSpace, ...this.userSpaces];
    this.userSpace = userSpace;
    void this._dumpAppState();
  }

  private find(uid: string) {
    return this.userSpaces.find((userSpace) => userSpace.uid === uid);
  }

  private createUserSpace(session: Session, profile?: UserProfileModel) {
    return new UserSpace({
      hooks: this._hooks,
      session,
      profile,
      onStartExit: (userSpace) => this._removeUserSpace(userSpace),
    });
  }

  private async findChineseVoice() {
    try {
      const voices = await phone.speech.voices();
      if (!voices.some(({ id, language }) => id === 'zh' || language === CHINESE)) return;
      this.canSpeakChinese = true;
      phone.speech.setDefaultLanguage(CHINESE);
    } catch (error) {
      console.warn('Cannot read the voices', error);
    }
  }
}

/** The state in memory is right also when it cannot be written, so the app goes on. */
async function saveAppState(preferences: Preferences, current: { uid: string } | null | undefined, all: { uid: string }[]) {
  const state: SavedAppState = { uid: current?.uid ?? null, uids: all.map(({ uid }) => uid) };
  await preferences
    .setItem(AppPreferenceKeys.APP_STATE, state)
    .catch((error: unknown) => console.error('Failed to save the app state', error));
}

/** One after another. Only an account that the server declares invalid is deleted from the phone. */
async function restoreSessions(uids: string[], appContext: AppContextRecord) {
  const sessions: Session[] = [];
  for (const uid of uids.filter(Boolean)) {
    try {
      const session = await Session.local(uid, { appContext });
      if (await session.validate()) sessions.push(session);
      else await session.destroy();
    } catch (error) {
      console.error(`Failed to load session for uid: ${uid}`, error);
    }
  }
  return sessions;
}
