import { anyRecord, listOf } from '../../../ground/readers';

export interface SleepNote {
  type: 'SleepReport';
  /** The summary comes first. */
  entries: Record<string, unknown>[];
}

/** The server writes names so: "deepDuration" becomes "deep_duration". */
const snakeCase = (name: string) => name.replace(/[A-Z\d]/g, (character) => `_${character.toLowerCase()}`);

const withServerNames = (fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [snakeCase(name), value]));

/** Makes a note of what a bracelet tells of a night. */
export function sleepNoteOf({ _id, list, ...summary }: Record<string, unknown>, provider: string): SleepNote {
  const phases = listOf(anyRecord)(list) ?? [];
  return {
    type: 'SleepReport',
    entries: [
      { section: 'summary', type: 'summary', provider, ...withServerNames(summary) },
      ...phases.map((phase) => ({ section: 'sleep_phases', type: 'item', ...withServerNames(phase) })),
    ],
  };
}
