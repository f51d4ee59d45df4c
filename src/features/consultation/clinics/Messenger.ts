/*
 * Keeps a chat in step between phone and server. Opening the history shows a page, settles
 * `_serverTimestamp` and only then opens the socket, because that time is what the server is told
 * on connecting. From there announcements lead through `takeNews` to `catchUp`, which fetches what
 * is newer and moves the time forward, while older pages come from the phone first and then from
 * the server. Outgoing messages enter the list before they are delivered. `stop` ends the line and
 * the loop for news.
 */
import { makeObservable, observableRef, runInAction } from 'mobx';

import { Dialog } from '../../../common/components/dialogs/Dialog';
import { sleep } from '../../../ground/async';
import { clock } from '../../../ground/clock';
import { Loadable } from '../../../ground/Loadable';
import { anyRecord, expected, flag, number, recordOf, tableFrom, text } from '../../../ground/readers';
import { forList, type Requestor } from '../../../ground/requests';
import type { Session } from '../../../ground/session';
import { SocketReconnector } from '../../../ground/sockets';
import type { HealthDataManager } from '../../../health_data/HealthDataManager';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import { phone } from '../../../platform/phone';
import { fileName, ShareManagerJS } from '../../documents/ShareManagerJS';
import type { MessageCenter } from '../../messages/MessageCenter';
import { readMessages, timeOf, type ChatMessage } from '../ChatMessage';
import { deliver, messageOf, resend, type Draft } from '../delivery';
import { loadResultOf } from '../loadResultOf';
import { MessageFileCache, wrap } from '../MessageFileCache';
import { ASK_AGAIN_MS, endOfOlderPage } from '../messageLists';
import type { Clinic } from './Clinic';
import { MessengerChannel } from './MessengerChannel';

const APPLET = '/applets/ask_doctor';
const PAGE = 30;
/** What reaches the server at the same time can show up there a little later. */
const OVERLAP_SECONDS = 5;
/** Nothing is older than a message with this id. */
const OLDEST_MESSAGE_ID = 'OLDEST_MESSAGE_ID';

const readAnnouncement = recordOf({}, { server_timestamp: number, has_missed_messages: flag });

interface MessengerParts {
  session: Session;
  clinic: Clinic;
  messageCenter: MessageCenter;
  healthDataManager: HealthDataManager;
}

/** The account's chat with the doctors of a clinic. The phone keeps its history, and asks the server only for what is missing. */
export class Messenger {
  readonly messages: MessengerChannel;
  memberNames: Readonly<Record<string, string>> = {};
  readonly resultDataRecordsCache = new Map<string, ResultDataRecord>();
  readonly _uid: string;
  readonly _convid: string;
  readonly _fileCache: MessageFileCache;
  readonly healthDataManager: HealthDataManager;
  draft = '';
  /** Screens wait for it. */
  readonly history: Loadable<true>;
  readonly olderPage: Loadable<true>;

  private readonly request: Requestor;
  private readonly session: Session;
  /** Up to when the phone has all messages, in Unix seconds. */
  private _serverTimestamp = 0;
  /**
   * One place is enough: a later announcement may overwrite an earlier one, because `catchUp` asks
   * for everything since `_serverTimestamp`.
   */
  private announced: ReturnType<typeof readAnnouncement>;
  private isTakingNews = false;
  private line: SocketReconnector | null = null;
  private isStopped = false;
  private readonly removeShareEventListener: () => void;

  constructor({ session, clinic, messageCenter, healthDataManager }: MessengerParts) {
    this.session = session;
    this._uid = this._convid = session.uid;
    this.healthDataManager = healthDataManager;
    this.request = (path, options) => session.requestHealthCenterApi(APPLET + path, options);
    const uploads = { path: '/channels/signed_url', params: { owner: session.uid } };
    this._fileCache = new MessageFileCache(session, session.uid, this.request, uploads);
    makeObservable(this, { memberNames: observableRef });
    this.messages = messageCenter.registerChannel(new MessengerChannel(session, clinic));
    this.removeShareEventListener = this.registerShare();
    this.olderPage = new Loadable(() => this.showOlderPage(), session);
    this.history = new Loadable(() => this.open(), session);
    // Comes last, since opening uses the channel and `olderPage` set up above.
    void this.history.load();
  }

  displayPrevMessages = async () => {
    if (this.olderPage.progress !== 'loading') await this.olderPage.load();
  };

  /** Never fails. Tells whether the message has arrived. */
  send = async (draft: Draft) => {
    const message = messageOf(this._uid, draft);
    try {
      // The message is in the list before it is posted, so a failed delivery leaves something to
      // resend. After a sign-out this rejects, and nothing is posted.
      await this.messages.addMessages([message]);
    } catch (error) {
      console.error('The phone cannot keep a message', error);
      phone.toast.show('发送失败，请重试');
      return false;
    }
    return deliver(this, message);
  };

  resend = (message: ChatMessage) => resend(this, message);

  /** The assistant asks what it is about. Only this phone knows of that, and a talk goes on without it. */
  async greet() {
    const content = { text: '请问有什么健康问题需要咨询？' };
    const create_time = clock.dayjs().unix();
    // It has no `server_timestamp`, so `open` passes over it when it looks for the newest message
    // that the server knows.
    const greeting = { id: phone.ids.timeBased(), type: 'text', content, from: 'assistant', create_time };
    await this.messages.addMessages([greeting]).catch((error: unknown) => console.warn('There is no greeting', error));
  }

  loadResultData(id: string) {
    return loadResultOf(this, id, () => this.request(`/channels/messages/${encodeURIComponent(id)}/result_data`));
  }

  stop() {
    // Set first, because `open` and `takeNews` look at it after their waits: a history still
    // loading then opens no line, and the loop asks no more.
    this.isStopped = true;
    this.line?.shutdown();
    this.removeShareEventListener();
    this.messages.unregister?.();
  }

  find(id: string) {
    return this.messages._messages.find((message) => message.id === id);
  }

  update(id: string, fields: Partial<ChatMessage>) {
    return this.messages.update(id, fields);
  }

  post(body: object) {
    return this.request('/channels/messages', { request: { method: 'POST', params: { owner: this._uid }, body } });
  }

  async catchUp() {
    // The answer runs from old to new and is reversed, as the list has the newest first. With a
    // time of 1010 it asks for what is after 1005, so known messages come again and are matched by
    // id.
    const news = (await this.query({ after: this._serverTimestamp - OVERLAP_SECONDS, sort: 1 })).reverse();
    await this.messages.addMessages(news);
    // Moves on only after the messages were added; if that fails, the next attempt asks for the
    // same span. An empty answer leaves the time as it is.
    this._serverTimestamp = Math.max(this._serverTimestamp, ...news.map(({ server_timestamp = 0 }) => server_timestamp));
  }

  private async open(): Promise<true> {
    // Taken before the loading, so that in an empty chat a message written meanwhile still counts
    // as news.
    const now = clock.now() / 1000;
    await this.messages.open();
    await this.displayPrevMessages();
    if (this.isStopped) return true;
    const { _messages: messages } = this.messages;
    // Prefers the server's time to the phone's, whose clock may differ; a message without one
    // serves only if no other is there.
    const newest = messages.find(({ server_timestamp }) => server_timestamp) ?? messages[0];
    this._serverTimestamp = newest ? timeOf(newest) : now;
    this.start();
    return true;
  }

  private start() {
    this.line = new SocketReconnector(() => {
      const params = { owner: this._uid };
      const line = this.session.connectHealthCenterSocket(`${APPLET}/socket_channels/notifications`, { params });
      line.on('connect', () => {
        // Read at the moment of connecting, so after a break the server hears the current time and
        // not that of the first line.
        line.emit('set_timestamp', { latest_timestamp: this._serverTimestamp });
        void this._getDoctorNames();
      });
      line.on('new_message', ({ data }) => {
        this.announced = readAnnouncement(data);
        void this.takeNews();
      });
      return line;
    });
  }

  /** Asks until the phone has it. What is announced meanwhile has its turn afterwards. */
  private async takeNews() {
    if (this.isTakingNews) return;
    this.isTakingNews = true;
    while (this.announced && !this.isStopped) {
      const { server_timestamp = 0, has_missed_messages } = this.announced;
      // Emptied before the request, so an announcement that comes during the wait is kept for
      // another turn and not wiped out.
      this.announced = undefined;
      if (!has_missed_messages && server_timestamp <= this._serverTimestamp) continue;
      try {
        await this.catchUp();
      } catch (error) {
        console.warn('Messages are missing for now', error);
        await sleep(ASK_AGAIN_MS);
        // The flag makes the next turn ask whatever the times say. It may replace a newer
        // announcement, as the request has no upper end.
        this.announced = { has_missed_messages: true };
      }
    }
    this.isTakingNews = false;
  }

  private async showOlderPage(): Promise<true> {
    const { messages } = this;
    // The phone's own pages go first; the server is asked when they give nothing more, and not at
    // all beyond the oldest message.
    if (messages._messages.at(-1)?.id === OLDEST_MESSAGE_ID || (await messages.displayPrevMessages())) return true;
    const page = await this.query({ before: endOfOlderPage(messages._messages), limit: PAGE, sort: -1 });
    await messages.addMessages(page, false);
    // Adding older messages does not yet show them; this takes the page from the phone like any
    // other.
    await messages.displayPrevMessages();
    return true;
  }

  private async query(params: { after?: number; before?: number; limit?: number; sort: 1 | -1 }) {
    const answer = await this.request('/channels/messages', forList({ ...params, owner: this._uid }));
    return expected(readMessages(answer), 'messages');
  }

  private async _getDoctorNames() {
    try {
      const answer = await this.request('/channels/doctor_names', { request: { params: { owner: this._uid } } });
      const doctors = tableFrom(text)(anyRecord(answer).doctors);
      // Replaced as a whole, as the reference is what is observed. After a failure the former
      // names stay until the next connection.
      runInAction(() => (this.memberNames = { ...doctors, assistant: '健康助手' }));
    } catch (error) {
      console.warn('Cannot load the names of the doctors', error);
    }
  }

  /** Takes PDF files from other apps. */
  private registerShare() {
    const share = async (url: string) => {
      const content = { uri: wrap(url), file_name: fileName(url) };
      await this._fileCache.getCachedFileOf({ content }); // the other app's own file may not stay
      // `send` reports failure as false, but whoever shares needs a rejection. The message stays
      // in the chat and can be resent there.
      if (!(await this.send({ type: 'file', content }))) throw new Error('The file did not arrive');
    };
    const onFailed = (url: string) =>
      void Dialog.alert({ title: `分享${fileName(url)}失败，请在“对话专家”的页面中重发`, outlives: 'screen' });
    const destination = { title: '发送给朔川专家', func: share, onFailed };
    return ShareManagerJS.getInstance().registerShare('pdf', this._uid, 'ask_doctor', () => [destination]);
  }
}
