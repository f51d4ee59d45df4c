import { action, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { AsyncLock } from '../../../ground/async';
import { number } from '../../../ground/readers';
import type { Session } from '../../../ground/session';
import { MessageChannelBase } from '../../messages/MessageChannelBase';
import { MessageStatus, timeOf, type ChatMessage } from '../ChatMessage';
import { sortOut } from '../messageLists';
import type { Clinic } from './Clinic';
import { MessengerStorage, type KeptMessage } from './MessengerStorage';

const KEY_NUM_OF_UNREAD = 'KEY_NUM_OF_UNREAD';
const SHOWN_AT_FIRST = 30;

/** The messages of a clinic's chat: some of its history shows, and the message center counts what is unread. */
export class MessengerChannel extends MessageChannelBase {
  /** Newest first. */
  _messages: readonly KeptMessage[] = [];
  _numOfUnread = 0;
  private _isOpen = false;
  private storage?: Promise<MessengerStorage>;
  /** The same message can come from two requests at once. */
  private readonly adding = new AsyncLock();

  constructor(
    private readonly session: Session,
    { id, clinicName }: Clinic,
  ) {
    const navigateParams = { clinicId: id, clinicName };
    super({ id: session.uid, title: '咨询专家', icon: 'MESSAGE_CONSULT', screen: 'Conversation', navigateParams });
    makeObservable<this, 'setUnread' | 'setMessages'>(this, {
      _messages: observableRef,
      _numOfUnread: observable,
      toggleStatus: action,
      setUnread: action,
      setMessages: action,
    });
  }

  override get coverData() {
    const [newest] = this._messages;
    return { unreadNum: this._numOfUnread, timestamp: newest ? timeOf(newest) * 1000 : 0, text: null };
  }

  /** Opens the history. Can be tried again. */
  async open() {
    this.storage = this.load();
    await this.storage;
  }

  /** Shows what the phone has before the oldest message. Tells whether there was anything. */
  async displayPrevMessages() {
    const oldest = this._messages.at(-1)?.seq;
    const page = await (await this.storage!).getPrevMessages(oldest);
    // The list can have been cut meanwhile.
    if (this._messages.at(-1)?.seq === oldest) this.setMessages([...this._messages, ...page]);
    return page.length > 0;
  }

  /** Those that are not new only join the history, from where they can be shown. */
  addMessages(messages: readonly ChatMessage[], isNew = true) {
    return this.adding.executeWithLock(async () => {
      const { known, added } = sortOut(this._messages, messages);
      const arrived = known.filter((message) => !this._messages.includes(message));
      for (const { id, status, server_timestamp } of arrived) await this.update(id, { status, server_timestamp });
      const kept = await (await this.storage!).save(added, isNew);
      if (!isNew) return;
      this.setMessages([...kept, ...this._messages]);
      if (!this._isOpen) this.setUnread(this._numOfUnread + kept.length);
    });
  }

  /** The history follows when it can. */
  async update(id: string, fields: Partial<ChatMessage>) {
    const changed = this._messages.map((message) => (message.id === id ? { ...message, ...fields } : message));
    const message = changed.find((message) => message.id === id);
    if (!message) return;
    this.setMessages(changed);
    try {
      const storage = await this.storage!;
      if (message.status === MessageStatus.deleted) await storage.delete(id);
      else await storage.update(message);
    } catch (error) {
      console.warn('The history of the chat misses a change', error);
    }
  }

  /** Called when a chat has opened, and once more when it closes. What comes in between counts as read. */
  toggleStatus() {
    this._isOpen = !this._isOpen;
    this.setUnread(0);
    this.setMessages(this._messages.slice(0, SHOWN_AT_FIRST));
  }

  private async load() {
    // What joins the history is added to it.
    const unread = number(await this.session.kvStore.getItem(KEY_NUM_OF_UNREAD)) ?? 0;
    runInAction(() => (this._numOfUnread = unread));
    return MessengerStorage.open(this.session);
  }

  private setMessages(messages: readonly KeptMessage[]) {
    this._messages = messages;
  }

  private setUnread(unread: number) {
    this._numOfUnread = unread;
    const keeping = this.session.kvStore.setItem(KEY_NUM_OF_UNREAD, unread);
    keeping.catch((error: unknown) => console.warn('Cannot keep how much is unread', error));
  }
}
