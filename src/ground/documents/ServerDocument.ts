import { AsyncLock } from '../async';
import { Loadable } from '../Loadable';
import type { Reader } from '../readers';
import { expected } from '../readers';
import type { Session } from '../session';

interface Storage {
  getItem(key: string): unknown;
  setItem(key: string, value: unknown): Promise<void>;
}

interface ServerDocumentParts<Value> {
  session: Session;
  /** Names the copy on the phone. */
  key: string;
  /** The copy is at hand at once from `session.preferences`, and after a moment from `session.kvStore`, which is the default. */
  storage?: Storage;
  /** Checks the copy and each answer; what it does not accept is never held. */
  reader: Reader<Value>;
  request: () => Promise<unknown>;
}

/**
 * Something that the server keeps for the account: its profile, a list. What was received last is at hand without a
 * line, changes go out one after another, no late answer undoes them, and nothing is kept after the sign-out.
 *
 *     class ReminderManager {
 *       private readonly document: ServerDocument<Reminder[]>;
 *
 *       constructor(private readonly session: Session) {
 *         const request = () => session.requestHealthCenterApi(PATH, forList());
 *         this.document = new ServerDocument({ session, key: 'reminders', reader: listOf(reminder), request });
 *       }
 *
 *       get reminders() {
 *         return this.document.value ?? [];
 *       }
 *
 *       load = () => this.document.load();
 *
 *       remove = (id: string) =>
 *         this.document.change(
 *           (reminders) => reminders.filter((reminder) => reminder.id !== id),
 *           () => this.session.requestHealthCenterApi(`${PATH}/${id}`, { request: { method: 'DELETE' } }),
 *         );
 *     }
 */
export class ServerDocument<Value extends object> extends Loadable<Value> {
  private readonly storage: Storage;
  private readonly queue = new AsyncLock();
  private changes = 0;

  constructor(private readonly parts: ServerDocumentParts<Value>) {
    super(() => this.ask(), parts.session);
    this.storage = parts.storage ?? parts.session.kvStore;
    const copy = this.storage.getItem(parts.key);
    if (copy instanceof Promise) void this.queue.executeWithLock(() => this.restore(copy));
    else this.set({ value: parts.reader(copy) ?? null });
  }

  override async loadOrFail() {
    const value = await super.loadOrFail();
    if (value) this.keep();
    return value;
  }

  /**
   * Sends what `edit` makes of the newest value, and holds it once the server has taken it. `edit` may throw to refuse.
   * `send` must not wait for another change or load of the same document, which would wait for this one.
   */
  change(edit: (value: Value) => Value, send: (changed: Value) => Promise<unknown>): Promise<void> {
    return this.queue.executeWithLock(async () => {
      if (this.parts.session.ended) return;
      if (!this.value) throw new Error('Cannot update when not loaded');
      const value = edit(this.value);
      this.changes++;
      await send(value);
      this.set({ value });
      this.keep();
    });
  }

  private async ask(): Promise<Value> {
    // It waits for its turn, since nobody can tell whether an answer holds a change that is still on its way.
    const changes = await this.queue.executeWithLock(async () => this.changes);
    const { session, key, reader, request } = this.parts;
    if (session.ended) throw new Error('The account has left');
    const received = await request();
    if (changes !== this.changes) return this.ask();
    return this.mend(expected(reader(received), key), received);
  }

  private async restore(copy: Promise<unknown>) {
    try {
      this.set({ value: this.parts.reader(await copy) ?? null });
    } catch (error) {
      console.error(`Cannot read the copy of ${this.parts.key}`, error);
    }
  }

  /** A field that arrives damaged keeps its last value. */
  private mend(answer: Value, received: unknown) {
    if (Array.isArray(answer) || !this.value) return answer;
    const fields = received as Record<string, unknown>;
    const lost = Object.entries(this.value).filter(([name]) => !(name in answer) && (fields[name] ?? null) !== null);
    return { ...answer, ...Object.fromEntries(lost) };
  }

  private keep() {
    const { session, key } = this.parts;
    if (session.ended) return;
    this.storage.setItem(key, this.value).catch((error: unknown) => console.error(`Cannot keep a copy of ${key}`, error));
  }
}
