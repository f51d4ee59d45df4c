import { anyRecord, listOf } from '../../../ground/readers';
import type { Payload } from './Inbox';

/** The server writes names so: "deepDuration" becomes "deep_duration". */
const snakeCase = (name: string) => name.replace(/[A-Z\d]/g, (character) => `_${character.toLowerCase()}`);

const withServerNames = (fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [snakeCase(name), value]));

/** A night is reported again while it goes on. The report that reaches furthest counts. */
export function latestNights(nights: readonly Payload[]) {
  const bySleepTime = new Map<unknown, Payload>();
  for (const night of nights) {
    const known = bySleepTime.get(night.sleepTime);
    if (!known || Number(night.awakeTime) > Number(known.awakeTime)) bySleepTime.set(night.sleepTime, night);
  }
  return [...bySleepTime.values()].sort((one, other) => Number(one.sleepTime) - Number(other.sleepTime));
}

export function sleepNoteOf({ _id, list, ...summary }: Payload, provider: string) {
  const phases = listOf(anyRecord)(list) ?? [];
  return {
    _id,
    type: 'SleepReport',
    entries: [
      { section: 'summary', type: 'summary', provider, ...withServerNames(summary) },
      ...phases.map((phase) => ({ section: 'sleep_phases', type: 'item', ...withServerNames(phase) })),
    ],
  };
}
