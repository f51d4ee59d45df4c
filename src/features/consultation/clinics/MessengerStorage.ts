import type { Session } from '../../../ground/session';
import { MessageStatus, type ChatMessage } from '../ChatMessage';
import { newestFirst } from '../messageLists';
import { genAppletNameSpace, openSequenceStorage, type SequenceRecord, type SequenceStorage } from './SequenceStorage';

/** A message with its place in the history: the greater, the newer. */
export type KeptMessage = ChatMessage & SequenceRecord;

const PAGE = 30;

/** The history of a chat, on this phone. */
export class MessengerStorage {
  private _smallestSeq = 0;
  private _greatestSeq = -1;

  private constructor(private readonly rows: SequenceStorage<KeptMessage>) {}

  static async open(session: Session) {
    const namespace = genAppletNameSpace(session.uid, 'ask_doctor');
    const storage = new MessengerStorage(await openSequenceStorage(namespace, 'storage', (name) => session.openDatabase(name)));
    const [oldest] = await storage.rows.find({}, { desc: false, limit: 1 });
    const [newest] = await storage.rows.find({}, { desc: true, limit: 1 });
    if (oldest) storage._smallestSeq = oldest.seq;
    if (newest) storage._greatestSeq = newest.seq;
    return storage;
  }

  /** The page before that place, or the newest one. It begins with the newest message. */
  async getPrevMessages(seq?: number) {
    const page = await this.rows.find({ seq: { end: seq } }, { desc: true, limit: PAGE });
    // The app was closed while it sent them.
    return page.map((message) =>
      message.status === MessageStatus.sending ? { ...message, status: MessageStatus.sendFailed } : message,
    );
  }

  /**
   * Puts those that it does not have yet behind all others, or before them. Gives these, newest first. What the person
   * writes counts also on a full phone: `update` tries again to keep it.
   */
  async save(messages: readonly ChatMessage[], isNew: boolean): Promise<KeptMessage[]> {
    const found = await Promise.all(messages.map(({ id }) => this.rows.find({ id })));
    const missing = messages.filter((_, index) => !found[index]!.length).sort(newestFirst);
    const kept = isNew
      ? missing.reverse().map((message) => ({ ...message, seq: ++this._greatestSeq }))
      : missing.map((message) => ({ ...message, seq: --this._smallestSeq }));
    await this.rows.batchSave(kept, false).catch((error: unknown) => {
      if (!kept.every(({ status }) => status)) throw error;
      console.warn('The history of the chat misses a message', error);
    });
    return isNew ? kept.reverse() : kept;
  }

  update(message: KeptMessage) {
    return this.rows.save(message);
  }

  delete(id: string) {
    return this.rows.remove(id);
  }
}
