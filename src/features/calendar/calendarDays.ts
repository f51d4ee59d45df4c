import dayjs from 'dayjs';

import { flag, listOf, number, recordOf, text, type Read } from '../../ground/readers';
import { serverTime } from '../../ground/requests';

/** The server says what belongs to which day, and the phone's clock can be wrong. */
export const today = () => dayjs(serverTime());

export const dateOf = (day: dayjs.Dayjs) => day.format('YYYY-MM-DD');

const readAction = recordOf(
  { type: text },
  {
    id: text,
    /** "planned" on a later day, "active" today, "done", or "expired". */
    state: text,
    date: text,
    target: number,
    progress: number,
    expired_finish: flag,
  },
);

export type UserAction = Read<typeof readAction>;

/** Dates such as "2024-03-06", which compare as texts. */
const readDay = recordOf({ date: text }, { actions: listOf(readAction) });

export interface CalendarDay {
  date: string;
  actions: readonly UserAction[];
  status: 'empty' | 'done' | 'unfinished';
}

export const readDays = (answer: unknown): CalendarDay[] =>
  (listOf(readDay)(answer) ?? []).map(({ date, actions = [] }) => ({ date, actions, status: statusOf(actions) }));

function statusOf(actions: readonly UserAction[]) {
  if (!actions.length) return 'empty';
  return actions.every(isComplete) ? 'done' : 'unfinished';
}

const isComplete = ({ progress = 0, target = Infinity, expired_finish }: UserAction) =>
  progress >= target || expired_finish === true;

const URINALYSES = ['morning', 'evening', 'random'].flatMap((time) => [
  `${time}_basic_urinalysis`,
  `${time}_office_health_urinalysis`,
]);

export const isUrinalysis = ({ type }: UserAction) => URINALYSES.includes(type);
