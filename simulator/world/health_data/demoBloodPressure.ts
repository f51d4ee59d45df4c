import { clock } from '../../clock';
import { chance } from '../chance';
import { timeOn } from '../timeOn';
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

/** Eight months of mornings and evenings, up to now, typed in or taken over from a meter. */
export const demoBloodPressure = () =>
  Array.from({ length: DAYS }, (_, daysAgo) => [readingOn(daysAgo, 21, 30), readingOn(daysAgo, 7, 10)])
    .flat()
    .filter((document) => document !== undefined);

function readingOn(daysAgo: number, hour: number, minute: number) {
  const seconds = timeOn(daysAgo, hour, minute + Math.floor(chance(daysAgo + hour) * 40));
  const seed = Math.floor(seconds / 3600);
  const wasForgotten = chance(seed) < 0.15;
  if (wasForgotten || seconds > clock.now() / 1000) return undefined;

  const note = chance(seed + 1) < 0.2 ? notes[seed % notes.length] : undefined;
  const rise = (note?.rise ?? 0) + (hour > 12 ? 4 : 0);
  const between = (low: number, high: number, shift: number) => Math.round(low + chance(seed + shift) * (high - low));
  const entry = (id: string, value: number, unit: string) => ({
    term_ref: `lab_tests:${id}`,
    value: String(value),
    unit,
    panel_ref: 'lab_tests:Home_BP_Random_Panel',
  });
  const entries = [
    entry('BP_Sys', between(112, 130, 2) + rise, 'mmHg'),
    entry('BP_Dias', between(70, 82, 3) + Math.round(rise / 2), 'mmHg'),
    entry('HeartRate', between(62, 84, 4), '/min'),
  ];
  const reading = { _id: `demo-blood-pressure-${seconds}`, category: 'blood_pressure', start_time: seconds, end_time: seconds };
  if (!note && chance(seed + 5) < 0.3) {
    const irregular = { term_ref: 'lab_tests:ARR', value: chance(seed + 6) < 0.1 ? '+' : '-' };
    return { ...reading, result_provider: 'third_party_device:sphygmomanometer.AES-U181', entries: [irregular, ...entries] };
  }
  const remark = note?.remark ? [{ type: 'custom', value: note.remark }] : [];
  return { ...reading, title: '血压', entries, tags: [...(note?.tags ?? []).map(systemTag), ...remark] };
}
