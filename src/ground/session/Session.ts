import { phone } from '../../platform/phone';
import type { AppContextRecord, SavedAppState } from '../../app/AppSpace';
import {
  createAppRuntimeAPIRequestor,
  createBaseAPIRequestor,
  createCMSAPIRequestor,
  createHealthCenterAPIRequestor,
  type RequestError,
  type Requestor,
} from '../requests';
import { AppPreferenceKeys, FileStore, KVStore, NotificationCounter, Preferences, UserPreferenceKeys } from '../storage';
import { createHealthCenterSocketConnector, type SocketOptions } from '../sockets';
import { EventStream } from './EventStream';
import { mobileLogin } from './mobileLogin';

const SESSION_INVALID = 'sessionInvalid';

interface SessionParts {
  uid: string;
  token: string;
  preferences: Preferences;
  kvStore: KVStore;
  fileStore: FileStore;
  notificationCounter: NotificationCounter;
  appContext: AppContextRecord;
}

const tokenName = (uid: string) => `session.${uid}`;

/** One signed-in account: its token, its storage, its events, and the way to the server. */
export class Session {
  readonly uid: string;
  readonly token: string;
  readonly preferences: Preferences;
  readonly kvStore: KVStore;
  readonly fileStore: FileStore;
  readonly notificationCounter: NotificationCounter;
  readonly appContext: AppContextRecord;
  eventStream: EventStream | null = new EventStream();

  readonly requestBaseApi: Requestor;
  readonly requestHealthCenterApi: Requestor;
  readonly requestAppRuntimeApi: Requestor;
  readonly requestCMSApi: Requestor;
  private readonly connectSocket = createHealthCenterSocketConnector();

  /** Signs in. The account's data on this phone starts afresh, unless the account is signed in here already. */
  static async login({ mobile, code }: { mobile: string; code: string }, { appContext }: { appContext: AppContextRecord }) {
    const { uid, token } = await mobileLogin(mobile, code);
    const { uids = [] } = appContext.preferences.getItem<Partial<SavedAppState>>(AppPreferenceKeys.APP_STATE, {});
    if (uids.includes(uid)) return Session.local(uid, { appContext });

    const kvStore = KVStore.createUserStore(uid);
    await kvStore.clear();
    const preferences = await Preferences.createUserPreferences(uid, { clear: true });
    await phone.secrets.keep(tokenName(uid), token);
    await preferences.setItem(UserPreferenceKeys.SESSION, { uid });
    const fileStore = await FileStore.createUserStore(uid);
    await fileStore.clear();
    return new Session({
      uid,
      token,
      preferences,
      kvStore,
      fileStore,
      notificationCounter: new NotificationCounter(),
      appContext,
    });
  }

  /** The saved session of an account; rejects when there is none. */
  static async local(uid: string, { appContext }: { appContext: AppContextRecord }) {
    const kvStore = KVStore.createUserStore(uid);
    const preferences = await Preferences.createUserPreferences(uid);
    const fileStore = await FileStore.createUserStore(uid);
    const token = await phone.secrets.read(tokenName(uid));
    return new Session({
      uid,
      token: token ?? '',
      preferences,
      kvStore,
      fileStore,
      notificationCounter: new NotificationCounter(),
      appContext,
    });
  }

  constructor({ uid, token, preferences, kvStore, fileStore, notificationCounter, appContext }: SessionParts) {
    const record = preferences.getItem<{ uid?: string }>(UserPreferenceKeys.SESSION, {});
    if (record.uid !== uid || !token) throw new Error(`Invalid data ${JSON.stringify(record)} for uid '${uid}'`);
    this.uid = uid;
    this.token = token;
    this.preferences = preferences;
    this.kvStore = kvStore;
    this.fileStore = fileStore;
    this.notificationCounter = notificationCounter;
    this.appContext = appContext;

    const onExpired = () => this._emitSessionInvalid();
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

  get ended() {
    return this.eventStream === null;
  }

  onSessionInvalid(callback: () => void) {
    return this.eventStream?.on(SESSION_INVALID, callback) ?? (() => {});
  }

  /** False only when the server has said so: without an answer the account stays signed in. */
  async validate() {
    try {
      const answer = await this.requestBaseApi<{ valid?: boolean }>(`/users/${this.uid}/validity`);
      return answer?.valid === true;
    } catch (error) {
      if ((error as RequestError).status === 401) return false;
      console.warn(`Failed to validate account, uid: ${this.uid}`, error);
      return true;
    }
  }

  /** Deletes all that the phone holds of the account. */
  async destroy() {
    this.eventStream?.removeAllListeners();
    this.eventStream = null;
    const deletions = [
      () => phone.secrets.forget(tokenName(this.uid)),
      () => this.kvStore.destroy(),
      () => this.preferences.destroy(),
      () => this.fileStore.destroy(),
    ];
    // One that fails must not keep the rest of the person's data on the phone.
    for (const remove of deletions) {
      await remove().catch((error: unknown) => console.error(`Failed to delete data of uid: ${this.uid}`, error));
    }
  }

  _emitSessionInvalid() {
    this.eventStream?.emit(SESSION_INVALID);
  }

  private withToken(request: Requestor): Requestor {
    return (path, options) => request(path, { session: { token: this.token }, ...options });
  }
}
