import { chance } from '../chance';

interface Wish {
  type: string;
  /** Days from today. */
  day: number;
  progress?: number;
  expired_finish?: boolean;
}

/** So often each action returns, in days, counted from that day on, and the target that counts as done. */
const habits: readonly [type: string, everyDays: number, firstDay: number, target: number][] = [
  ['egg_supplement', 1, 0, 1],
  ['drink_water_2000', 1, 0, 2000],
  ['moment_of_meditation', 2, 0, 1800],
  ['lack_of_sunlight', 2, 0, 1200],
  ['VC_supplement', 3, 0, 1],
  ['take_a_calcium_supplement', 5, 1, 1],
  ['morning_blood_pressure', 4, 2, 1],
];

/** Today's articles, of which the first was read. */
const reads = ['causes_of_ca_loss', 'important_drink_water', 'reason_of_regular_test'];

/** What was done today, or begun. */
const progressToday: Record<string, number | undefined> = { VC_supplement: 1, moment_of_meditation: 300 };

/** On one day a week people do as they like. */
const isFree = (day: number) => (((day + 4) % 7) + 7) % 7 === 0;

/** Three weeks that have passed, with all that people leave undone, and two to come. */
export function demoPlan(): Wish[] {
  const days = Array.from({ length: 36 }, (_, index) => index - 21).filter((day) => !isFree(day));
  const wishes = days.flatMap((day) =>
    habits.filter(([, every, first]) => (day - first) % every === 0).map((habit, place) => wish(habit, day, place)),
  );
  return [...wishes, ...reads.map((type, place) => ({ type, day: 0, progress: place === 0 ? 1 : 0 }))];
}

function wish([type, , , target]: (typeof habits)[number], day: number, place: number): Wish {
  const luck = chance(day * 10 + place);
  // Yesterday one thing was left.
  if (day === -1) return { type, day, progress: place === 0 ? 0 : target };
  if (day === 0) return { type, day, progress: progressToday[type] ?? 0 };
  if (day > 0) return { type, day };
  return { type, day, progress: luck < 0.85 ? target : 0, expired_finish: luck > 0.93 };
}
