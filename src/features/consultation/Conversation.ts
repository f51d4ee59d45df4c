import { action, makeObservable, observable, observableRef, runInAction, when } from 'mobx';

import { clock } from '../../ground/clock';
import { Loadable } from '../../ground/Loadable';
import { transformFromSirenArray } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { HealthDataManager } from '../../health_data/HealthDataManager';
import { readResultDocument } from '../../health_data/result_data/ResultDataDocument';
import type { ResultDataRecord } from '../../health_data/result_data/ResultDataRecord';
import { phone } from '../../platform/phone';
import type { MessageCenter } from '../messages/MessageCenter';
import { MessageChannelBase } from '../messages/MessageChannelBase';
import { MessageStatus, readMessages, timeOf, type ChatMessage } from './ChatMessage';
import { readConvDetails, type ConvDetails } from './convDetails';
import type { ConversationEntry } from './conversationEntry';
import { MessageFileCache } from './MessageFileCache';

const PAGE = 30;
/** The server's clock is known to this many seconds. */
const CLOCK_LAG = 2;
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

  private _unreadNum = 0;
  private _isOpen = false;
  private teamIds: readonly unknown[] = [];
  private _members: readonly string[] = [];
  private _lastMessage: ChatMessage | null = null;
  /** Since when messages may be missing, because the line was down. */
  private gapStart: number | null = null;
  private catchUps = 0;
  private readonly session: Session;
  private readonly healthDataManager: HealthDataManager;
  private readonly emit: ConversationParts['emit'];

  constructor({ session, entry, messageCenter, healthDataManager, emit }: ConversationParts) {
    super({ id: `${session.uid}_${entry.convid}`, title: '', icon: 'FILL_LOGO', screen: 'NewConversation' });
    this.session = session;
    this.healthDataManager = healthDataManager;
    this.emit = emit;
    this._convid = entry.convid;
    this._uid = session.uid;
    this._fileCache = new MessageFileCache(session, entry.convid);
    this.olderPage = new Loadable<true>(async () => {
      const unread_messages = await this.query({ before: this.getServerTimestamp(), limit: PAGE, sort: -1 });
      this._updateMessages({ unread_messages }, false);
      return true;
    }, session);
    makeObservable<this, '_unreadNum' | '_lastMessage'>(this, {
      messages: observableRef,
      memberNames: observableRef,
      memberAvatars: observableRef,
      convDetails: observableRef,
      _unreadNum: observable,
      _lastMessage: observableRef,
      takeEntry: action,
      update: action,
      _updateMessages: action,
      _clearUnread: action,
    });
    this.takeEntry(entry);
    messageCenter.registerChannel(this);
  }

  override get coverData() {
    const newest = this.messages[0] ?? this._lastMessage;
    return { unreadNum: this._unreadNum, timestamp: newest ? timeOf(newest) * 1000 : 0, text: null };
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
    if (!this._isOpen) this._unreadNum = entry.unread_num ?? this._unreadNum;
  }

  /** What a chat needs when it opens. */
  async init() {
    void this.queryConvDetail();
    await this.displayPrevMessages();
  }

  displayPrevMessages = async () => {
    if (this.olderPage.progress !== 'loading') await this.olderPage.load();
  };

  /** Live messages are the newest ones, others older than all that are held. */
  _updateMessages({ unread_messages = [], unread_num = 0 }: MessageUpdate, live = true) {
    const added = this.takeNew(unread_messages);
    if (live && !this._isOpen) this._unreadNum = unread_num;
    this.messages = live ? [...added, ...this.messages] : [...this.messages, ...added];
  }

  /** Asks for what was written while the line was down. Fails when there still is none. */
  async catchUp() {
    if (this.olderPage.progress === 'failed') void this.displayPrevMessages();
    if (!this.messages.length) return;
    const newest = this.messages.find(({ server_timestamp }) => server_timestamp);
    this.gapStart ??= newest?.server_timestamp ?? timeOf(this.messages.at(-1)!) - CLOCK_LAG;
    const attempt = ++this.catchUps;
    const missed = await this.query({ after: this.gapStart });
    runInAction(() => {
      this.messages = [...this.takeNew(missed), ...this.messages].sort(newestFirst);
    });
    if (attempt === this.catchUps) this.gapStart = null;
  }

  send = async ({ type, content }: Pick<ChatMessage, 'type' | 'content'>) => {
    const message: ChatMessage = {
      id: phone.ids.timeBased(),
      type,
      content,
      from: this._uid,
      create_time: clock.now() / 1000,
      status: MessageStatus.sending,
    };
    this._updateMessages({ unread_messages: [message] });
    try {
      await this.post(message);
      this.update(message.id, { status: MessageStatus.sent });
    } catch (error) {
      console.warn('Failed to send a message', error);
      // Only the answer may have got lost, and the message have come back since.
      if (!this.find(message.id)?.server_timestamp) this.update(message.id, { status: MessageStatus.sendFailed });
    }
  };

  resend = async ({ id, type, content }: ChatMessage) => {
    if (this.find(id)?.status !== MessageStatus.sendFailed) return;
    this.update(id, { status: MessageStatus.sending });
    try {
      await this.catchUp(); // it may have arrived, with only its answer lost
    } catch (error) {
      console.warn('Cannot look whether the message has arrived', error);
      return this.update(id, { status: MessageStatus.sendFailed });
    }
    if (this.find(id)?.status !== MessageStatus.sending) return;
    this.update(id, { status: MessageStatus.deleted });
    await this.send({ type, content });
  };

  update(id: string, fields: Partial<ChatMessage>) {
    this.messages = this.messages.map((message) => (message.id === id ? { ...message, ...fields } : message));
  }

  /** Called when a chat has opened, and once more when it closes. What comes in between counts as read. */
  _clearUnread() {
    this._isOpen = !this._isOpen;
    this._unreadNum = 0;
    this.emit('conv_read', { convid: this._convid });
  }

  /** Brings the result of a message into `resultDataRecordsCache`, if it can be had. */
  async loadResultData(id: string) {
    try {
      await when(() => this.healthDataManager.status !== 'loading');
      const adapter = this.healthDataManager.getPannelModel('toilet_urinalysis')?.dataAdapter;
      const document = adapter && (await this.session.requestHealthCenterApi(`/messages/${encodeURIComponent(id)}/result_data`));
      const json = readResultDocument(document);
      if (json) this.resultDataRecordsCache.set(id, adapter!.buildResultDataRecord(json));
    } catch (error) {
      console.warn(`Cannot load the result of the message ${id}`, error);
    }
  }

  async queryConvDetail() {
    const teamID = this.teamIds.length ? Number(this.teamIds[0]) : COMMON_TEAM;
    if (!teamID) return;
    const memberIds = this._members.filter((uid) => uid !== this._uid).map((uid) => parseInt(uid));
    const { token } = this.session;
    try {
      const answer = await this.session.requestCMSApi('/team/member', {
        request: { method: 'POST', headers: { token }, body: { memberIds, teamID } },
      });
      const details = readConvDetails(answer);
      if (details) runInAction(() => (this.convDetails = details));
    } catch (error) {
      console.warn('Cannot load who the doctors are', error);
    }
  }

  private find(id: string) {
    return this.messages.find((message) => message.id === id);
  }

  /** Those that are not held yet, newest first. The others have arrived, whatever became of their answers. */
  private takeNew(received: readonly ChatMessage[]) {
    const found = new Map(received.map((message) => [message.id, message]));
    this.messages = this.messages.map((held) => {
      const { server_timestamp } = found.get(held.id) ?? {};
      found.delete(held.id);
      if (!server_timestamp || !held.status || held.status === MessageStatus.deleted) return held;
      return { ...held, server_timestamp, status: MessageStatus.sent };
    });
    return [...found.values()].sort(newestFirst);
  }

  /** Before which the next older page ends, in Unix seconds. */
  private getServerTimestamp() {
    const oldest = this.messages.findLast(({ server_timestamp }) => server_timestamp);
    const time = oldest?.server_timestamp ?? this.messages[0]?.create_time;
    return time ?? Math.ceil(clock.now() / 1000) + CLOCK_LAG;
  }

  private async query({ sort = 1, ...range }: { after?: number; before?: number; limit?: number; sort?: 1 | -1 }) {
    const answer = await this.session.requestHealthCenterApi(this.path, {
      request: { params: { ...range, sort, owner: this._uid } },
      config: { transformer: transformFromSirenArray },
    });
    return readMessages(answer) ?? [];
  }

  private async post(message: ChatMessage) {
    const { id, type, from, create_time } = message;
    const isFile = type === 'image' || type === 'file';
    const { uri: _local, ...content } = isFile ? await this.upload(message) : message.content;
    const convid = this._convid;
    const body = { id, type, content, convid, from, create_time };
    await this.session.requestHealthCenterApi(this.path, { request: { method: 'POST', params: { convid }, body } });
  }

  private async upload(message: ChatMessage) {
    const { uri = '' } = message.content;
    const params = { convid: this._convid, token_type: 'write', extension: uri.slice(uri.lastIndexOf('.') + 1) };
    const address = await this.session.requestHealthCenterApi('/messages/signed_url', { request: { params } });
    const content = { ...message.content, file_id: await this._fileCache.upload(message, address) };
    this.update(message.id, { content });
    return content;
  }

  private get path() {
    return `/users/${this._uid}/conversations/${encodeURIComponent(this._convid)}/messages`;
  }
}

const newestFirst = (one: ChatMessage, other: ChatMessage) => timeOf(other) - timeOf(one);
