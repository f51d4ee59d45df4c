import { clock } from '../../clock';
import { chance } from '../chance';
import { timeOn } from '../timeOn';
import { systemTag } from './vocabulary';

const DAYS = 92;

/** When each kind is measured, how high it usually is, and on how many days of ten. */
const kinds = [
  { id: 'BB', hour: 7, usual: 5.2, often: 8 },
  { id: 'AB', hour: 9, usual: 6.9, often: 5 },
  { id: 'BL', hour: 11, usual: 5.3, often: 2 },
  { id: 'AL', hour: 14, usual: 7.2, often: 3 },
  { id: 'BD', hour: 17, usual: 5.4, often: 2 },
  { id: 'AD', hour: 20, usual: 7.1, often: 4 },
  { id: 'Night', hour: 22, usual: 5.9, often: 1 },
  { id: 'BeforeDawn', hour: 3, usual: 5.1, often: 0.7 },
  { id: 'Random', hour: 16, usual: 6.1, often: 0.7 },
];

const notes = [
  { tag: 'staple_food', remark: '多吃了一碗米饭', rise: 1.9 },
  { tag: 'fruit', remark: '饭后吃了西瓜', rise: 1.6 },
  { tag: 'walk', remark: '饭后散步半小时', rise: -0.7 },
  { tag: 'use_medicine', rise: -0.3 },
];

/** Three months of every kind of blood glucose, up to now. */
export const demoBloodGlucose = () =>
  Array.from({ length: DAYS }, (_, daysAgo) => kinds.map((kind) => reading(daysAgo, kind)))
    .flat()
    .filter((document) => document !== undefined);

function reading(daysAgo: number, { id, hour, usual, often }: (typeof kinds)[number]) {
  const seconds = timeOn(daysAgo, hour, Math.floor(chance(daysAgo + hour) * 50));
  const seed = Math.floor(seconds / 3600);
  if (chance(seed) * 10 > often || seconds * 1000 > clock.now()) return undefined;

  const note = chance(seed + 1) < 0.25 ? notes[seed % notes.length] : undefined;
  const value = (usual - 0.5 + chance(seed + 2) + (note?.rise ?? 0)).toFixed(1);
  return {
    _id: `demo-blood-glucose-${seconds}`,
    category: 'blood_glucose',
    title: '血糖',
    start_time: seconds,
    end_time: seconds,
    entries: [{ term_ref: `lab_tests:Home_BG_${id}`, value, unit: 'mmol/L' }],
    tags: note ? [systemTag(note.tag), ...(note.remark ? [{ type: 'custom', value: note.remark }] : [])] : [],
  };
}
