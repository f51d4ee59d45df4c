import { clock } from '../../ground/clock';
import { anyId, day, flag, listOf, number, recordOf, text, type Read } from '../../ground/readers';
import { tableOf } from '../../ground/tableOf';

export const readAction = recordOf(
  {
    /** The id of its term. */
    type: anyId,
    /** Empty for one that is only proposed, such as by a report. */
    id: (value) => anyId(value) ?? '',
  },
  {
    /** "planned" on a later day, "active" today, "done", or "expired". */
    state: text,
    date: text,
    /** As the progress, in the unit of its term. */
    target: number,
    progress: number,
    /** The person has made up for it after its day. */
    expired_finish: flag,
  },
);

export type UserAction = Read<typeof readAction>;

const readDay = recordOf({ date: day }, { actions: listOf(readAction) });

export interface CalendarDay {
  date: string;
  actions: readonly UserAction[];
  status: 'empty' | 'done' | 'unfinished';
  /** The day on which the server has said so. */
  asOf: string;
}

export const readDays = (answer: unknown): CalendarDay[] =>
  (listOf(readDay)(answer) ?? []).map(({ date, actions = [] }) => ({
    date,
    actions,
    status: statusOf(actions),
    asOf: clock.today,
  }));

/** The actions of a day as they stand by now. Without a line, what the server has said can be from yesterday. */
export function actionsByNow({ date, actions, asOf }: CalendarDay): readonly UserAction[] {
  const { today } = clock;
  if (asOf === today || date > today) return actions;
  const state = date === today ? 'active' : 'expired';
  const isOpen = (action: UserAction) => action.state === 'planned' || action.state === 'active';
  return actions.map((action) => (isOpen(action) ? { ...action, state } : action));
}

function statusOf(actions: readonly UserAction[]) {
  if (!actions.length) return 'empty';
  return actions.every(isComplete) ? 'done' : 'unfinished';
}

export const isDone = ({ progress = 0, target = Infinity }: UserAction) => progress >= target;

export const isComplete = (action: UserAction) => isDone(action) || action.expired_finish === true;

export const stateTexts = tableOf({ planned: '未开始', active: '待执行', done: '已完成', expired: '已过期' });

const URINALYSES = ['morning', 'evening', 'random'].flatMap((time) => [
  `${time}_basic_urinalysis`,
  `${time}_office_health_urinalysis`,
]);

export const isUrinalysis = ({ type }: UserAction) => URINALYSES.includes(type);
