import { clock } from '../../clock';
import { chance } from '../chance';
import { timeOn } from '../timeOn';

const DAYS = 56;
const HOUR = 3600;
const result_provider = 'third_party_device:lz_bracelet.C47C8D6A21F0';

/** What a heart does through the day: asleep, awake, and on a run in the early evening. */
const pulseAt = (hour: number) => (hour < 7 ? 56 : hour === 18 ? 104 : hour === 22 ? 66 : 72);

interface Kind {
  category: string;
  term: string;
  samples: number;
  valueAt: (hour: number, seed: number) => number;
}

const kinds: Kind[] = [
  {
    category: 'heart_rate',
    term: 'HeartRate',
    samples: 12,
    valueAt: (hour, seed) => Math.round(pulseAt(hour) + 4 * Math.sin(seed / 5) + chance(seed) * 5),
  },
  {
    category: 'blood_oxygen',
    term: 'SpO2',
    samples: 4,
    valueAt: (hour, seed) => (hour < 7 ? 94 : 96) + Math.floor(chance(seed) * 4),
  },
];

/** Eight weeks on the wrist, up to now, with an hour off it every evening: a document for each hour and kind. */
export const demoBracelet = () =>
  Array.from({ length: DAYS }, (_, daysAgo) => timeOn(daysAgo, 0)).flatMap((midnight) =>
    Array.from({ length: 24 }, (_, hour) => hour)
      .filter((hour) => hour !== 20 && midnight + (hour + 1) * HOUR < clock.now() / 1000)
      .flatMap((hour) => kinds.map((kind) => document(kind, midnight + hour * HOUR, hour))),
  );

function document({ category, term, samples, valueAt }: Kind, start_time: number, hour: number) {
  const entries = Array.from({ length: samples }, (_, index) => {
    const timestamp = start_time + (index * HOUR) / samples;
    return { term_ref: `lab_tests:${term}`, value: String(valueAt(hour, timestamp / 300)), timestamp };
  });
  return {
    _id: `demo-${category}-${start_time}`,
    category,
    result_provider,
    start_time,
    end_time: entries.at(-1)!.timestamp,
    entries,
  };
}
