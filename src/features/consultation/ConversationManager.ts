import { action, computed, makeObservable, observableRef } from 'mobx';

import { anyId, listOf, number, recordOf } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { SocketReconnector } from '../../ground/sockets';
import type { HealthDataManager } from '../../health_data/HealthDataManager';
import type { MessageCenter } from '../messages/MessageCenter';
import { readMessages } from './ChatMessage';
import { Conversation } from './Conversation';
import { readEntry, type ConversationEntry } from './conversationEntry';

const readEntries = listOf(readEntry);
const readUpdates = listOf(recordOf({ convid: anyId }, { unread_messages: readMessages, unread_num: number }));

/** The account's conversations with doctors and family, as the server announces them. */
export class ConversationManager {
  _conversations: readonly Conversation[] = [];
  private _socketConnector: SocketReconnector | null = null;

  constructor(
    readonly session: Session,
    readonly messageCenter: MessageCenter,
    readonly healthDataManager: HealthDataManager,
  ) {
    makeObservable(this, {
      _conversations: observableRef,
      canConsult: computed,
      initConvs: action,
      _updateConvs: action,
      _getNewMessages: action,
      _quitConv: action,
    });
    void this.createCommonConsultConversation();
  }

  /** The conversation in which everybody can ask the experts. */
  get consultId() {
    return `${this.session.uid}_consult_conversation_common_consult`;
  }

  /** Whether that conversation is there. */
  get canConsult() {
    return Boolean(this.find(this.consultId));
  }

  find(convid: string) {
    return this._conversations.find(({ _convid }) => _convid === convid);
  }

  start() {
    const { uid } = this.session;
    this._socketConnector ??= new SocketReconnector(() => {
      const line = this.session.connectHealthCenterSocket(`/users/${uid}/message_data_events`, { params: { user_id: uid } });
      line.on('convs_init', ({ data }) => this.initConvs(data));
      line.on('messages_updated', ({ data }) => this._getNewMessages(data));
      line.on('convs_updated', ({ data }) => this._updateConvs(data));
      line.on('conv_quit', ({ data }) => this._quitConv(data));
      return line;
    });
  }

  stop() {
    this._socketConnector?.shutdown();
    this._socketConnector = null;
  }

  /** The server makes it only once. */
  async createCommonConsultConversation() {
    try {
      await this.session.requestHealthCenterApi(`/users/${this.session.uid}/conversations`, { request: { method: 'PUT' } });
    } catch (error) {
      console.warn('Cannot ask for the conversation with the experts', error);
    }
  }

  /** Comes with each new line: the whole list. */
  initConvs(data: unknown) {
    const entries = readEntries(data);
    if (!entries) return;
    const listed = new Set(entries.map(({ convid }) => convid));
    const gone = this._conversations.filter(({ _convid }) => !listed.has(_convid));
    gone.forEach((conversation) => conversation.unregister?.());
    const known = this._conversations.filter((conversation) => !gone.includes(conversation));
    this._updateConvs(data);
    this._conversations = [...listed].flatMap((convid) => this.find(convid) ?? []);
    known.forEach((conversation) => void conversation.closeGap());
  }

  _updateConvs(data: unknown) {
    for (const entry of readEntries(data) ?? []) {
      const conversation = this.take(entry);
      if (!this._conversations.includes(conversation)) this._conversations = [...this._conversations, conversation];
    }
  }

  _getNewMessages(data: unknown) {
    readUpdates(data)?.forEach(({ convid, ...update }) => this.find(convid)?._updateMessages(update));
  }

  _quitConv(convid: unknown) {
    const left = this.find(String(convid));
    left?.unregister?.();
    this._conversations = this._conversations.filter((conversation) => conversation !== left);
  }

  /** The conversation of the entry, brought up to date or made. */
  private take(entry: ConversationEntry) {
    const known = this.find(entry.convid);
    known?.takeEntry(entry);
    return known ?? this.create(entry);
  }

  private create(entry: ConversationEntry) {
    const { session, messageCenter, healthDataManager } = this;
    const emit = (name: string, data: object) => this._socketConnector?.emit(name, data);
    return new Conversation({ session, entry, messageCenter, healthDataManager, emit });
  }
}
