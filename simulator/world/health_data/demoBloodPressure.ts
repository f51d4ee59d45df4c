import { chance } from '../chance';
import { systemTag } from './vocabulary';

const DAYS = 240;

const notes: { tags: string[]; remark?: string; rise: number }[] = [
  { tags: ['run'], remark: '晨跑五公里', rise: -4 },
  { tags: ['high_salt', 'drink'], remark: '朋友聚餐', rise: 18 },
  { tags: ['stay_up_late'], rise: 14 },
  { tags: ['use_medicine'], rise: -2 },
  { tags: ['stressfulness', 'insomnia'], remark: '项目赶进度', rise: 22 },
  { tags: ['sleep_well', 'peace'], rise: -6 },
];

/** Eight months of mornings and evenings, up to now. */
export const demoBloodPressure = () =>
  Array.from({ length: DAYS }, (_, daysAgo) => [reading(daysAgo, 21, 30), reading(daysAgo, 7, 10)])
    .flat()
    .filter((document) => document !== undefined);

function reading(daysAgo: number, hour: number, minute: number) {
  const at = new Date();
  at.setDate(at.getDate() - daysAgo);
  at.setHours(hour, minute + Math.floor(chance(daysAgo + hour) * 40), 0, 0);
  const seed = Math.floor(at.getTime() / 3_600_000);
  const wasForgotten = chance(seed) < 0.15;
  if (wasForgotten || at.getTime() > Date.now()) return undefined;

  const note = chance(seed + 1) < 0.2 ? notes[seed % notes.length] : undefined;
  const rise = (note?.rise ?? 0) + (hour > 12 ? 4 : 0);
  const between = (low: number, high: number, shift: number) => Math.round(low + chance(seed + shift) * (high - low));
  const entry = (id: string, value: number, unit: string) => ({
    term_ref: `lab_tests:${id}`,
    value: String(value),
    unit,
    panel_ref: 'lab_tests:Home_BP_Random_Panel',
  });
  const seconds = at.getTime() / 1000;
  return {
    _id: `demo-blood-pressure-${seconds}`,
    category: 'blood_pressure',
    title: '血压',
    start_time: seconds,
    end_time: seconds,
    entries: [
      entry('BP_Sys', between(112, 130, 2) + rise, 'mmHg'),
      entry('BP_Dias', between(70, 82, 3) + Math.round(rise / 2), 'mmHg'),
      entry('HeartRate', between(62, 84, 4), '/min'),
    ],
    tags: [...(note?.tags ?? []).map(systemTag), ...(note?.remark ? [{ type: 'custom', value: note.remark }] : [])],
  };
}
