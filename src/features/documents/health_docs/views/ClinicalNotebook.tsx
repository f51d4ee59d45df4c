/*
 * Draws a notebook as one frame for each section, followed by a frame for the entries that belong
 * to no section.
 */
import { Fragment } from 'react';

import type { DocViewProps } from '../HealthDocReader';
import { readNotebook } from '../healthDocuments';
import { DocPage, Frame } from './parts';
import { renderEntry } from './renderEntry';

/** What a doctor has written about a visit. */
export function ClinicalNotebook({ doc, navigation }: DocViewProps) {
  // A document that cannot be read as a notebook gives an empty page.
  const { sections = [], entries = [] } = readNotebook(doc) ?? {};
  // Without such entries there is no frame, rather than an empty one under its title.
  const advice = entries.length ? [{ title: '病历医嘱', entries }] : [];
  return (
    <DocPage>
      {[...sections, ...advice].map(({ title, entries = [] }, index) => (
        <Frame key={index} title={title}>
          {entries.map((entry, place) => (
            <Fragment key={place}>{renderEntry(entry, { navigation })}</Fragment>
          ))}
        </Frame>
      ))}
    </DocPage>
  );
}
