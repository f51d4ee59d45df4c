import { number, recordOf, unixTime } from '../../../ground/readers';
import type { UserNote } from '../../../health_data/notes/UserNote';

export type Depth = 'deep' | 'light' | 'awake';

/** Times are Unix seconds, durations minutes. */
const readSummary = recordOf({ sleep_time: unixTime, awake_time: unixTime }, { deep_duration: number, light_duration: number });
const readPhase = recordOf({ duration: number }, { depth: number, start_time: unixTime, end_time: unixTime });

const DEPTHS: ReadonlyMap<unknown, Depth> = new Map([
  [3, 'deep'],
  [2, 'light'],
]);

/** A night as the bracelet's note tells it: its stretches one after another, and the sum when there is one. */
export function readNight({ entries }: Pick<UserNote, 'entries'>) {
  const of = (section: string, type: string) =>
    entries.flatMap((entry) => (entry.sectionName === section && entry.type === type ? entry.json : []));

  const stretches: { depth: Depth; minutes: number }[] = [];
  let last: number | undefined;
  for (const phase of of('sleep_phases', 'item').flatMap((json) => readPhase(json) ?? [])) {
    const pause = ((phase.start_time ?? NaN) - (last ?? NaN)) / 60;
    if (pause > 0) stretches.push({ depth: 'awake', minutes: pause });
    stretches.push({ depth: DEPTHS.get(phase.depth) ?? 'awake', minutes: Math.max(phase.duration, 0) });
    last = phase.end_time;
  }
  const summary = readSummary(of('summary', 'summary')[0]);
  return { stretches, summary: summary && withTimeAwake(summary) };
}

/** A day can also have a nap, or what was reported before the night was over. */
export const longestNight = (notes: readonly Pick<UserNote, 'entries'>[]) =>
  notes.map(readNight).reduce((longest, night) => (lengthOf(night) > lengthOf(longest) ? night : longest));

const lengthOf = ({ summary }: ReturnType<typeof readNight>) => (summary ? summary.end - summary.start : 0);

function withTimeAwake({ sleep_time, awake_time, deep_duration = NaN, light_duration = NaN }: Summary) {
  // Durations are whole minutes, so together they can outlast the night.
  const awake = Math.max((awake_time - sleep_time) / 60 - deep_duration - light_duration, 0);
  return { start: sleep_time, end: awake_time, deep: deep_duration, light: light_duration, awake };
}

type Summary = NonNullable<ReturnType<typeof readSummary>>;
