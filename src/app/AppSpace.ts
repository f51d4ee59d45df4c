import { action, makeObservable, observable, observableRef } from 'mobx';

import { AgreementsManager } from '../features/agreements/AgreementsManager';
import { EventsAgent } from '../features/analytics/EventsAgent';
import { EndpointManager } from '../features/endpoints/EndpointManager';
import type { UserProfileModel } from '../features/mine/UserProfileModel';
import { AppPushManager } from '../features/pushes/AppPushManager';
import { UpdateChecker } from '../features/updates/UpdateChecker';
import { assert } from '../ground/async';
import type { Session } from '../ground/session';
import { ExperimentsSettings, ThemeSettings } from '../ground/settings';
import { AccountStorage, FileStore, KVStore, NotificationCounter, Preferences } from '../ground/storage';
import type { Hooks } from '../navigation/Hooks';
import { RouteRegistry } from '../navigation/RouteRegistry';
import { dropOldCaptures } from '../platform/captures';
import { phone } from '../platform/phone';
import { loadForAccount } from './loadForAccount';
import { readAppState, restoreSessions, saveAppState } from './savedAccounts';
import type { UserSpace } from './UserSpace';

const CHINESE = 'zh-CN';

type UserSpaceClass = typeof UserSpace;

const loadUserSpace = async (): Promise<UserSpaceClass> => (await loadForAccount(() => import('./UserSpace'))).UserSpace;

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
  /** Without sessions it can come later. */
  userSpaceClass?: UserSpaceClass;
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
  private userSpaceClass?: UserSpaceClass;

  static async create({ hooks }: { hooks: Hooks }) {
    const kvStore = KVStore.createAppStore();
    const [preferences, fileStore, uidsOnPhone] = await Promise.all([
      Preferences.createAppPreferences(),
      FileStore.createAppStore(),
      AccountStorage.uids(),
    ]);
    const notificationCounter = new NotificationCounter();
    const endpointManager = new EndpointManager(preferences);
    const appContext = { kvStore, preferences, fileStore, notificationCounter, endpointManager };

    const { uid, uids } = await readAppState(preferences, uidsOnPhone);
    const loading = Promise.all(uids.length ? [loadUserSpace(), hooks.load()] : []);
    const restored = await restoreSessions(uids, appContext, loading);
    const [userSpaceClass] = await loading;
    const sessions = restored.map(({ session }) => session);
    const currentSession = sessions.find((session) => session.uid === uid) ?? sessions[0];
    void saveAppState(preferences, currentSession, sessions);

    const appSpace = new AppSpace({ hooks, appContext, sessions, currentSession, userSpaceClass });
    void dropOldCaptures();
    // A verdict that came too late for the start counts now.
    for (const { session, isValid } of restored) void isValid.then((valid) => valid || session._emitSessionInvalid());
    return appSpace;
  }

  constructor({ hooks, appContext, sessions, currentSession, userSpaceClass }: AppSpaceParts) {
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
    this.userSpaceClass = userSpaceClass;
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
    this.userSpaceClass ??= await loadUserSpace();
    await this._hooks.load(this);
    if (session.ended) return; // the person has gone back meanwhile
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
    return new this.userSpaceClass!({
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
