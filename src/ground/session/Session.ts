import type { AppContextRecord, SavedAppState } from '../../app/AppSpace';
import {
  createAppRuntimeAPIRequestor,
  createBaseAPIRequestor,
  createCMSAPIRequestor,
  createHealthCenterAPIRequestor,
  type RequestError,
  type RequestOptions,
  type Requestor,
} from '../requests';
import { createHealthCenterSocketConnector, type SocketOptions } from '../sockets';
import {
  AccountStorage,
  AppPreferenceKeys,
  NotificationCounter,
  UserPreferenceKeys,
  type FileStore,
  type KVStore,
  type Preferences,
} from '../storage';
import { EventStream } from './EventStream';
import { mobileLogin } from './mobileLogin';

const SESSION_INVALID = 'sessionInvalid';

interface SessionParts {
  uid: string;
  token: string | null;
  storage: AccountStorage;
  appContext: AppContextRecord;
}

interface LoginOptions {
  appContext: AppContextRecord;
  isWanted?: () => boolean;
}

/** One signed-in account: its token, its storage, its events, and the way to the server. */
export class Session {
  readonly uid: string;
  token: string;
  readonly preferences: Preferences;
  readonly kvStore: KVStore;
  readonly fileStore: FileStore;
  readonly notificationCounter = new NotificationCounter();
  readonly appContext: AppContextRecord;
  eventStream: EventStream | null = new EventStream();

  readonly requestBaseApi: Requestor;
  readonly requestHealthCenterApi: Requestor;
  readonly requestAppRuntimeApi: Requestor;
  readonly requestCMSApi: Requestor;
  private readonly connectSocket = createHealthCenterSocketConnector();
  private readonly storage: AccountStorage;
  private tokenChange: Promise<unknown> | null = null;

  /**
   * Signs in. The account's data on this phone starts afresh, unless the person has given up by then: it can belong to a
   * later sign-in. An account that is signed in here already keeps it: hand the new token to its session, since the server
   * may have dropped the older one.
   */
  static async login({ mobile, code }: { mobile: string; code: string }, { appContext, isWanted = () => true }: LoginOptions) {
    const { uid, token } = await mobileLogin(mobile, code);
    const { uids = [] } = appContext.preferences.getItem<Partial<SavedAppState>>(AppPreferenceKeys.APP_STATE, {});
    const isSignedIn = uids.includes(uid);
    if (!isSignedIn && !isWanted()) throw new Error('The person has given up');
    const found = await AccountStorage.open(uid);
    if (isSignedIn) return new Session({ uid, token, storage: found, appContext });

    await found.destroy();
    const storage = await AccountStorage.open(uid);
    await storage.preferences.setItem(UserPreferenceKeys.SESSION, { uid });
    await storage.keepToken(token);
    return new Session({ uid, token, storage, appContext });
  }

  /** The saved session of an account; rejects when there is none. */
  static async local(uid: string, { appContext }: { appContext: AppContextRecord }) {
    const [storage, token] = await Promise.all([AccountStorage.open(uid), AccountStorage.readToken(uid)]);
    return new Session({ uid, token, storage, appContext });
  }

  constructor({ uid, token, storage, appContext }: SessionParts) {
    // The record can be damaged: the token alone is enough.
    const record = storage.preferences.getItem<{ uid?: string }>(UserPreferenceKeys.SESSION, { uid });
    if (record.uid !== uid || !token) throw new Error(`Invalid data ${JSON.stringify(record)} for uid '${uid}'`);
    this.uid = uid;
    this.token = token;
    this.storage = storage;
    this.preferences = storage.preferences;
    this.kvStore = storage.kvStore;
    this.fileStore = storage.fileStore;
    this.appContext = appContext;

    const onExpired = (asked: RequestOptions['session']) => this.onRefusal(asked?.token);
    this.requestBaseApi = this.withToken(createBaseAPIRequestor(onExpired));
    this.requestHealthCenterApi = this.withToken(createHealthCenterAPIRequestor(onExpired));
    this.requestAppRuntimeApi = this.withToken(createAppRuntimeAPIRequestor(onExpired));
    // The content service answers 401 for reasons of its own, which must not sign anybody out.
    this.requestCMSApi = this.withToken(createCMSAPIRequestor());
  }

  /** A live line to the health center. It ends at the first failure: a `SocketReconnector` keeps one open. */
  connectHealthCenterSocket(path: string, options: SocketOptions = {}) {
    return this.connectSocket(path, { session: { token: this.token }, ...options });
  }

  /** Files that can be fetched again, for one feature. They go with the account's other data. */
  cache(name: string) {
    return this.storage.cache(name);
  }

  /** For many records to search. They go with the account's other data. */
  openDatabase(name: string) {
    return this.storage.openDatabase(name);
  }

  get ended() {
    return this.eventStream === null;
  }

  /** The same session, for a store of which screens wait until it has loaded. Meanwhile it asks before all others. */
  awaitedWhile(isAwaited: () => boolean): Session {
    const requestHealthCenterApi: Requestor = (path, options) => {
      const request = { isAwaited: isAwaited() || undefined, ...options?.request };
      return this.requestHealthCenterApi(path, { ...options, request });
    };
    return Object.assign(Object.create(this) as Session, { requestHealthCenterApi });
  }

  onSessionInvalid(callback: () => void) {
    return this.eventStream?.on(SESSION_INVALID, callback) ?? (() => {});
  }

  /**
   * What is under way can cost this account its token: another sign-in to it, or its deletion. Until that has ended, which
   * never fails, no refusal signs the account out.
   */
  deferRefusals(end: Promise<unknown>) {
    this.tokenChange = end;
    void end.then(() => {
      if (this.tokenChange === end) this.tokenChange = null;
    });
  }

  /** Takes the token of a later sign-in to this account. */
  async renewToken(token: string) {
    this.token = token;
    await this.storage.keepToken(token);
  }

  /** False only when the server has said so: with any other answer, or none, the account stays signed in. */
  async validate() {
    const { token } = this;
    try {
      const answer = await this.requestBaseApi<{ valid?: boolean }>(`/users/${this.uid}/validity`);
      return answer?.valid !== false || token !== this.token;
    } catch (error) {
      if ((error as RequestError).status === 401) return token !== this.token;
      console.warn(`Failed to validate account, uid: ${this.uid}`, error);
      return true;
    }
  }

  /** Deletes all that the phone holds of the account. */
  async destroy() {
    this.eventStream?.removeAllListeners();
    this.eventStream = null;
    await this.storage.destroy();
  }

  _emitSessionInvalid() {
    this.eventStream?.emit(SESSION_INVALID);
  }

  /** What was asked with an older token says nothing about the one that has replaced it. */
  private onRefusal(token?: string) {
    if (this.tokenChange) void this.tokenChange.then(() => this.onRefusal(token));
    else if (token === this.token) this._emitSessionInvalid();
  }

  private withToken(request: Requestor): Requestor {
    return (path, options) => request(path, { session: { token: this.token }, ...options });
  }
}
