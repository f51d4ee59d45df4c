import { tableOf } from '../../../../ground/tableOf';
import type { NoteEntry, NoteSection, UserNote } from '../../../../health_data/notes/UserNote';
import { ActionCalendarEntry } from './ActionCalendarEntry';
import { HeadTextEntry } from './HeadTextEntry';
import { NoteColumn } from './NoteColumn';
import type { EntryComponent, SectionComponent } from './noteTypes';

/** Finds what draws an entry. */
export abstract class EntryComponentFactory {
  abstract getComponent(note: UserNote, entry: NoteEntry): EntryComponent | undefined;
}

/** Finds what draws a section, around its entries. */
export abstract class SectionComponentFactory {
  abstract getComponent(note: UserNote, section: NoteSection): SectionComponent | undefined;
}

const ANY = '*';

/** The first that the table has. A name that is missing matches nothing but "any". */
function findComponent<Component>(
  mapping: Readonly<Record<string, Component | undefined>>,
  keys: readonly (string | undefined)[][],
) {
  const known = keys.filter((key) => !key.includes(undefined)).map((key) => key.join('.'));
  return known.map((key) => mapping[key]).find(Boolean);
}

/** By keys of the note's type, the section and the entry's type, such as "*.*.HeadTextEntry". */
export class DefaultEntryComponentFactory extends EntryComponentFactory {
  private readonly mapping;

  constructor(components: Readonly<Record<string, EntryComponent>> = {}) {
    super();
    this.mapping = tableOf<EntryComponent>({
      '*.*.HeadTextEntry': HeadTextEntry,
      '*.*.ActionCalendarEntry': ActionCalendarEntry,
      '*.*.*': () => null,
      ...components,
    });
  }

  getComponent({ type }: UserNote, { sectionName, type: entryType }: NoteEntry) {
    return findComponent(this.mapping, [
      [type, sectionName, entryType],
      [type, ANY, entryType],
      [ANY, sectionName, entryType],
      [ANY, ANY, entryType],
      [type, ANY, ANY],
      [ANY, ANY, ANY],
    ]);
  }
}

/** By keys of the note's type and the section, such as "*.header". */
export class DefaultSectionComponentFactory extends SectionComponentFactory {
  private readonly mapping;

  constructor(components: Readonly<Record<string, SectionComponent>> = {}) {
    super();
    this.mapping = tableOf<SectionComponent>({ '*.*': NoteColumn, ...components });
  }

  getComponent({ type }: UserNote, { name }: NoteSection) {
    return findComponent(this.mapping, [
      [type, name],
      [type, ANY],
      [ANY, name],
      [ANY, ANY],
    ]);
  }
}
