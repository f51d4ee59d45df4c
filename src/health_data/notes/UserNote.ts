import { dateOf } from '../../ground/dates';
import { ServerRecord } from '../../ground/documents/ServerRecord';
import { anyId, listOf, recordOf, text, unixTime, type Read } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { inMillis } from '../../ground/unixTime';
import type { DataRecord } from '../collectors/DataAdapter';

/** Times are Unix seconds, perhaps with a fraction. */
export const readNote = recordOf(
  { _id: anyId },
  {
    uid: anyId,
    type: text,
    created_time: unixTime,
    updated_time: unixTime,
    entries: listOf(recordOf({}, { section: text, type: text })),
  },
);

export type NoteDocument = Read<typeof readNote>;
export type NoteEntryJson = NonNullable<NoteDocument['entries']>[number];

/** One piece of a note. What else it holds depends on its type. */
export class NoteEntry {
  constructor(readonly json: NoteEntryJson) {}

  get sectionName() {
    return this.json.section;
  }

  get type() {
    return this.json.type;
  }
}

export interface NoteSection {
  name?: string;
  entries: NoteEntry[];
}

/** The class of the entries of each type; the others are a plain `NoteEntry`. */
export type EntryClasses = Readonly<Record<string, new (json: NoteEntryJson) => NoteEntry>>;

interface Parts {
  session: Session;
  entryClasses?: EntryClasses;
}

/** A document that the server writes for the account: a plan, or a report. */
export class UserNote extends ServerRecord<NoteDocument> implements DataRecord {
  private readonly entryClasses: EntryClasses;

  constructor(json: NoteDocument, { entryClasses = {}, ...parts }: Parts) {
    super(json, parts);
    this.entryClasses = entryClasses;
  }

  /** When the server last changed it: that is its time in lists, too. */
  get at() {
    return inMillis(this.json.updated_time);
  }

  get updatedAt() {
    return this.at;
  }

  get uid() {
    return this.json.uid;
  }

  get type() {
    return this.json.type;
  }

  get createdTime() {
    return inMillis(this.json.created_time);
  }

  get updatedTime() {
    return inMillis(this.json.updated_time);
  }

  /** The day on which it was created. */
  get date() {
    return dateOf(this.createdTime);
  }

  get entries() {
    return (this.json.entries ?? []).map((json) => {
      const isKnown = json.type !== undefined && Object.hasOwn(this.entryClasses, json.type);
      return new (isKnown ? this.entryClasses[json.type!]! : NoteEntry)(json);
    });
  }

  /** In the order in which their names first appear. */
  get sections() {
    const sections = new Map<string | undefined, NoteSection>();
    for (const entry of this.entries) {
      const name = entry.sectionName;
      const section = sections.get(name) ?? { name, entries: [] };
      section.entries.push(entry);
      sections.set(name, section);
    }
    return [...sections.values()];
  }
}
