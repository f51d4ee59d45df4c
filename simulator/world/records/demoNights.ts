import { clock } from '../../clock';
import { chance } from '../chance';
import { timeOn } from '../timeOn';

const NIGHTS = 56;
const MINUTE = 60;
const LIGHT = 2;
const DEEP = 3;

interface Phase {
  depth: number;
  duration: number;
  start_time: number;
  end_time: number;
}

/** The bracelet's notes of eight weeks, each made when its night was over. */
export const demoNights = () =>
  Array.from({ length: NIGHTS }, (_, daysAgo) => noteOf(phasesOf(daysAgo))).filter(
    ({ created_time }) => created_time < clock.now() / 1000,
  );

/** Light and deep sleep take turns until the morning, at times with some minutes awake between them. */
function phasesOf(daysAgo: number) {
  const phases: Phase[] = [];
  const morning = timeOn(daysAgo, 6, 10 + Math.floor(chance(daysAgo) * 60));
  let time = timeOn(daysAgo + 1, 22, 30 + Math.floor(chance(daysAgo + 1) * 80));
  for (let turn = 0; time < morning; turn++) {
    const seed = daysAgo * 31 + turn;
    const depth = turn % 2 ? DEEP : LIGHT;
    const duration = depth === DEEP ? 25 + Math.floor(chance(seed) * 40) : 40 + Math.floor(chance(seed) * 60);
    const end_time = time + duration * MINUTE;
    phases.push({ depth, duration, start_time: time, end_time });
    time = end_time + (chance(seed + 7) < 0.25 ? 12 * MINUTE : 0);
  }
  return phases;
}

function noteOf(phases: Phase[]) {
  const minutesOf = (depth: number) =>
    phases.filter((phase) => phase.depth === depth).reduce((sum, { duration }) => sum + duration, 0);
  const awake_time = phases.at(-1)!.end_time;
  const summary = {
    section: 'summary',
    type: 'summary',
    provider: 'third_party_device:lz_bracelet.C47C8D6A21F0',
    sleep_time: phases[0]!.start_time,
    awake_time,
    deep_duration: minutesOf(DEEP),
    light_duration: minutesOf(LIGHT),
  };
  const note_time = awake_time + 5 * MINUTE;
  return {
    type: 'SleepReport',
    created_time: note_time,
    updated_time: note_time,
    entries: [summary, ...phases.map((phase) => ({ section: 'sleep_phases', type: 'item', ...phase }))],
  };
}
