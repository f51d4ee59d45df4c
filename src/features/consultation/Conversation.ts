import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { Loadable } from '../../ground/Loadable';
import { expected } from '../../ground/readers';
import { forList } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { HealthDataManager } from '../../health_data/HealthDataManager';
import type { ResultDataRecord } from '../../health_data/result_data/ResultDataRecord';
import type { MessageCenter } from '../messages/MessageCenter';
import { MessageChannelBase } from '../messages/MessageChannelBase';
import { isOwn } from './bubbles/Messenger';
import { readMessages, timeOf, type ChatMessage } from './ChatMessage';
import { readConvDetails, type ConvDetails } from './convDetails';
import type { ConversationEntry } from './conversationEntry';
import { deliver, messageOf, resend, type Draft } from './delivery';
import { loadResultOf } from './loadResultOf';
import { MessageFileCache } from './MessageFileCache';
import { ASK_AGAIN_MS, endOfOlderPage, newestFirst, sortOut } from './messageLists';

const PAGE = 30;
/** Whose doctors answer where the server names no team. */
const COMMON_TEAM = 2;

interface MessageUpdate {
  unread_messages?: readonly ChatMessage[];
  unread_num?: number;
}

interface ConversationParts {
  session: Session;
  entry: ConversationEntry;
  messageCenter: MessageCenter;
  healthDataManager: HealthDataManager;
  /** Tells the server something, if there is a line. */
  emit: (name: string, data: object) => void;
}

/** One chat of the account, with doctors or with its family. It is also a channel of the message center. */
export class Conversation extends MessageChannelBase {
  /** Newest first. */
  messages: readonly ChatMessage[] = [];
  memberNames: Readonly<Record<string, string>> = {};
  memberAvatars: Readonly<Record<string, { url?: string; gender?: string }>> = {};
  convDetails: ConvDetails | null = null;
  conv_type?: string;
  /** What stands in the text field. It waits there for the person to come back. */
  draft = '';
  readonly resultDataRecordsCache = new Map<string, ResultDataRecord>();
  readonly _convid: string;
  readonly _uid: string;
  readonly _fileCache: MessageFileCache;
  /** The page before the oldest message. */
  readonly olderPage: Loadable<true>;

  /** As the server counts, also while the chat is open. */
  private _unreadNum = 0;
  private _isOpen = false;
  /** Whether somebody has seen all that others wrote, as far as it is held. */
  private isSeen = false;
  private teamIds: readonly unknown[] = [];
  private _members: readonly string[] = [];
  private _lastMessage: ChatMessage | null = null;
  /** What was written until then comes with the older pages. */
  private readonly historyEnd: number;
  /** Since when messages may be missing, because the line was down. */
  private gapStart: number | null = null;
  private catchUps = 0;
  private nextCatchUp?: ReturnType<typeof setTimeout>;
  private readonly isListed: () => boolean;
  private readonly session: Session;
  readonly healthDataManager: HealthDataManager;
  private readonly emit: ConversationParts['emit'];

  constructor({ session, entry, messageCenter, healthDataManager, emit }: ConversationParts) {
    super({ id: `${session.uid}_${entry.convid}`, title: '', icon: 'FILL_LOGO', screen: 'NewConversation' });
    this.session = session;
    this.healthDataManager = healthDataManager;
    this.emit = emit;
    this._convid = entry.convid;
    this._uid = session.uid;
    this.historyEnd = entry.last_message?.server_timestamp ?? 0;
    this.isListed = () => !session.ended && messageCenter.channels[this.id] === this;
    this._fileCache = new MessageFileCache(session, entry.convid);
    this.olderPage = new Loadable<true>(async () => {
      const unread_messages = await this.query({ before: endOfOlderPage(this.messages), limit: PAGE, sort: -1 });
      this._updateMessages({ unread_messages }, false);
      return true;
    }, session);
    makeObservable<this, '_unreadNum' | '_isOpen' | '_lastMessage' | 'markRead'>(this, {
      messages: observableRef,
      memberNames: observableRef,
      memberAvatars: observableRef,
      convDetails: observableRef,
      _unreadNum: observable,
      _isOpen: observable,
      _lastMessage: observableRef,
      takeEntry: action,
      update: action,
      _updateMessages: action,
      _clearUnread: action,
      markRead: action,
    });
    this.takeEntry(entry);
    messageCenter.registerChannel(this);
  }

  override get coverData() {
    const newest = this.messages[0] ?? this._lastMessage;
    return { unreadNum: this._isOpen ? 0 : this._unreadNum, timestamp: newest ? timeOf(newest) * 1000 : 0, text: null };
  }

  /** What an entry does not say stays as it is. */
  takeEntry(entry: ConversationEntry) {
    this.title = entry.conv_names?.user ?? this.title;
    this.navigateParams = { convId: this._convid, convName: this.title };
    this.conv_type = entry.type ?? this.conv_type;
    this.teamIds = entry.team_ids ?? this.teamIds;
    this.memberNames = entry.member_names ?? this.memberNames;
    this.memberAvatars = entry.member_avatars ?? this.memberAvatars;
    this._members = entry.members ?? this._members;
    this._lastMessage = entry.last_message ?? this._lastMessage;
    this._unreadNum = entry.unread_num ?? this._unreadNum;
  }

  /** What a chat needs when it opens. */
  async init() {
    void this.queryConvDetail();
    await Promise.all([this.displayPrevMessages(), this.gapStart !== null && this.closeGap()]);
  }

  displayPrevMessages = async () => {
    if (this.olderPage.progress === 'loading') return;
    await this.olderPage.load();
    this.markReadIfSeen();
  };

  /** Live messages are the newest ones, others older than all that are held. */
  _updateMessages({ unread_messages = [], unread_num = 0 }: MessageUpdate, live = true) {
    const added = this.takeNew(unread_messages);
    if (live) this._unreadNum = unread_num;
    this.messages = live ? [...added, ...this.messages] : [...this.messages, ...added];
  }

  /** As `catchUp`, for those who do not wait for it. */
  closeGap() {
    return this.catchUp().catch((error: unknown) => console.warn('Messages may be missing for now', error));
  }

  /** Asks for what was written while the line was down. Fails when there is no answer, and then asks on by itself. */
  async catchUp() {
    clearTimeout(this.nextCatchUp);
    if (this.olderPage.progress === 'failed') void this.displayPrevMessages();
    // Its first page will bring everything.
    if (!this.messages.length && this.olderPage.progress === 'init') return;
    this.gapStart ??= this.newestTime ?? this.historyEnd;
    const attempt = ++this.catchUps;
    const missed = await this.query({ after: this.gapStart }).catch((error: unknown) => {
      if (attempt === this.catchUps) this.nextCatchUp = setTimeout(() => this.isListed() && void this.closeGap(), ASK_AGAIN_MS);
      throw error;
    });
    runInAction(() => {
      this.messages = [...this.takeNew(missed.reverse()), ...this.messages].sort(newestFirst);
    });
    if (attempt === this.catchUps) this.gapStart = null;
    this.markReadIfSeen();
  }

  send = async (draft: Draft) => {
    const message = messageOf(this._uid, draft);
    this._updateMessages({ unread_messages: [message], unread_num: this._isOpen ? this._unreadNum : 0 });
    await deliver(this, message);
  };

  resend = (message: ChatMessage) => resend(this, message);

  update(id: string, fields: Partial<ChatMessage>) {
    this.messages = this.messages.map((message) => (message.id === id ? { ...message, ...fields } : message));
  }

  /** Called when a chat has opened, and once more when it closes. What comes in between counts as read. */
  _clearUnread() {
    this._isOpen = !this._isOpen;
    this.isSeen = true;
    this.markRead();
  }

  loadResultData(id: string) {
    const path = `/messages/${encodeURIComponent(id)}/result_data`;
    return loadResultOf(this, id, () => this.session.requestHealthCenterApi(path));
  }

  async queryConvDetail() {
    const teamID = this.teamIds.length ? Number(this.teamIds[0]) : COMMON_TEAM;
    if (!teamID) return;
    const memberIds = this._members.filter((uid) => uid !== this._uid).map((uid) => parseInt(uid));
    const { token } = this.session;
    try {
      const answer = await this.session.requestCMSApi('/team/member', {
        request: { method: 'POST', headers: { token }, body: { memberIds, teamID }, redirect: 'error' },
      });
      const details = readConvDetails(answer);
      if (details) runInAction(() => (this.convDetails = details));
    } catch (error) {
      console.warn('Cannot load who the doctors are', error);
    }
  }

  find(id: string) {
    return this.messages.find((message) => message.id === id);
  }

  private get newestTime() {
    return this.messages.find(({ server_timestamp }) => server_timestamp)?.server_timestamp;
  }

  /** The server takes it for all that it has, so it waits until nothing is missing here. */
  private markRead() {
    const { state } = this.olderPage;
    if (this.gapStart !== null || state === 'loading' || state === 'failed') return;
    this._unreadNum = 0;
    this.emit('conv_read', { convid: this._convid });
  }

  /** It had to wait, or there was no line to tell the server. */
  private markReadIfSeen() {
    if (this._unreadNum && this.isSeen) this.markRead();
  }

  /** Those that are not held yet, newest first. */
  private takeNew(received: readonly ChatMessage[]) {
    const { known, added } = sortOut(this.messages, received);
    this.messages = known;
    this.isSeen &&= this._isOpen || added.every((message) => isOwn(message, this));
    return added;
  }

  private async query({ sort = 1, ...range }: { after?: number; before?: number; limit?: number; sort?: 1 | -1 }) {
    const answer = await this.session.requestHealthCenterApi(this.path, forList({ ...range, sort, owner: this._uid }));
    return expected(readMessages(answer), 'messages');
  }

  post(body: object) {
    const params = { convid: this._convid };
    return this.session.requestHealthCenterApi(this.path, { request: { method: 'POST', params, body } });
  }

  private get path() {
    return `/users/${this._uid}/conversations/${encodeURIComponent(this._convid)}/messages`;
  }
}
