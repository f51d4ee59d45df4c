import { expected } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { DataAdapter, type Query } from '../collectors/DataAdapter';
import { readNote, UserNote, type EntryClasses, type NoteDocument } from './UserNote';

interface Options {
  /** Which notes it lists. All unless given. */
  type?: string;
  entryClasses?: EntryClasses;
}

/** Finds the notes that the server writes, such as plans and reports. */
export class UserNoteAdapter extends DataAdapter<UserNote> {
  constructor(
    readonly session: Session,
    private readonly options: Options = {},
  ) {
    super();
  }

  _query(query: Query = {}) {
    const { start: after, end: before, ...params } = this.paramsOf(query);
    const all = { ...params, types: this.options.type, after, before };
    return this.ask(this.path(), all, readNote, (json) => this.buildNote(json));
  }

  /** Finds it whatever its type. */
  async queryById(id: string) {
    const answer = await this.session.requestHealthCenterApi(this.path(id));
    return this.buildNote(expected(readNote(answer), `note ${id}`));
  }

  buildNote(json: NoteDocument) {
    return new UserNote(json, { session: this.session, entryClasses: this.options.entryClasses });
  }

  isAdapterRecord(record: unknown): record is UserNote {
    const { type } = this.options;
    return record instanceof UserNote && (!type || record.type === type);
  }

  /** Ids come from links, too: none may lead to another resource. */
  private path(...id: string[]) {
    return ['/users', this.session.uid, 'user_notebooks', ...id.map(encodeURIComponent)].join('/');
  }
}
