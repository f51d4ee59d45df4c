import type { ComponentType, ReactNode } from 'react';

import type { NoteEntry, NoteSection, UserNote } from '../../../../health_data/notes/UserNote';
import type { EntryComponentFactory, SectionComponentFactory } from './componentFactories';
import type { ResourceFactory } from './DefaultResourceFactory';

export interface NoteFactories {
  sectionFactory: SectionComponentFactory;
  entryFactory: EntryComponentFactory;
  resourceFactory: ResourceFactory;
}

/** Which section it is about. */
export interface SectionPlace {
  note: UserNote;
  section: NoteSection;
  sectionIndex: number;
}

export interface EntryPlace extends SectionPlace {
  entry: NoteEntry;
  entryIndex: number;
}

export type SectionProps = SectionPlace & NoteFactories & { children?: ReactNode };
export type EntryProps = EntryPlace & NoteFactories;
export type SectionComponent = ComponentType<SectionProps>;
export type EntryComponent = ComponentType<EntryProps>;
