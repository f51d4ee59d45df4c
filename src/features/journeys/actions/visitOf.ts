import type { CalendarActions } from '../../calendar/CalendarActions';
import { VisitedAction } from '../../calendar/VisitedAction';
import type { ActionDetail, PlanAction } from '../journeyPlans';

/** Whatever a journey's plan says of an action, it is done today, and the calendar knows best how it stands. */
export function visitOf(calendarActions: CalendarActions, detail: ActionDetail, planned?: PlanAction) {
  const { progress, target = detail.default_target } = planned ?? {};
  return new VisitedAction(calendarActions, { id: '', type: detail.id, state: 'active', progress, target });
}
