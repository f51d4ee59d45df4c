import { useState, type ComponentType, type ReactNode } from 'react';

import { observing } from '../../../../common/context/observing';
import type { UserNote } from '../../../../health_data/notes/UserNote';
import { DefaultEntryComponentFactory, DefaultSectionComponentFactory } from './componentFactories';
import { DefaultResourceFactory } from './DefaultResourceFactory';
import { NoteColumn } from './NoteColumn';
import type { EntryPlace, NoteFactories, SectionPlace } from './noteTypes';

/** More for each part, which can depend on its place. */
type More<Place> = object | ((place: Place) => object | undefined);

interface UserNoteViewProps extends Partial<NoteFactories> {
  note: UserNote;
  sectionProps?: More<SectionPlace>;
  entryProps?: More<EntryPlace>;
  NoteContainerComponent?: ComponentType<{ note: UserNote; children?: ReactNode }>;
}

/** Draws a note section by section, and those entry by entry, with the components that the factories find. */
export const UserNoteView = observing(function UserNoteView(props: UserNoteViewProps) {
  const { sectionProps, entryProps, NoteContainerComponent = NoteColumn, ...given } = props;
  const [defaults] = useState(() => ({
    sectionFactory: new DefaultSectionComponentFactory(),
    entryFactory: new DefaultEntryComponentFactory(),
    resourceFactory: new DefaultResourceFactory(),
  }));
  const factories: NoteFactories = {
    sectionFactory: given.sectionFactory ?? defaults.sectionFactory,
    entryFactory: given.entryFactory ?? defaults.entryFactory,
    resourceFactory: given.resourceFactory ?? defaults.resourceFactory,
  };

  function renderSection(place: SectionPlace) {
    const { note, section, sectionIndex } = place;
    const Section = factories.sectionFactory.getComponent(note, section);
    if (!Section) return null;
    return (
      <Section key={section.name ?? sectionIndex} {...factories} {...moreFor(place, sectionProps)} {...place}>
        {section.entries.map((entry, entryIndex) => renderEntry({ ...place, entry, entryIndex }))}
      </Section>
    );
  }

  function renderEntry(place: EntryPlace) {
    const Entry = factories.entryFactory.getComponent(place.note, place.entry);
    return Entry && <Entry key={place.entryIndex} {...factories} {...moreFor(place, entryProps)} {...place} />;
  }

  const { note } = props;
  return (
    <NoteContainerComponent {...props}>
      {note.sections.map((section, sectionIndex) => renderSection({ note, section, sectionIndex }))}
    </NoteContainerComponent>
  );
});

const moreFor = <Place,>(place: Place, more?: More<Place>) => (typeof more === 'function' ? more(place) : more);
