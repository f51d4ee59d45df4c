import type { CalendarActions } from './CalendarActions';
import { isComplete, isDone, type UserAction } from './calendarDays';
import type { useActionChange } from './useActionChange';

interface Visit extends Pick<ReturnType<typeof useActionChange>, 'change'> {
  /** Also when the days do not reach back to it. */
  isMadeUp?: boolean;
  leave: () => void;
}

/** The only button of an action whose day has passed. */
export function makeUpButton(calendarActions: CalendarActions, action: UserAction, { isMadeUp, change, leave }: Visit) {
  if (isComplete(action) || isMadeUp) return { title: isDone(action) ? '已完成' : '已补卡', onPress: leave };
  return { title: '行动已过期，点击补卡', onPress: () => void change('补卡', () => calendarActions.expiredFinish(action.id)) };
}
