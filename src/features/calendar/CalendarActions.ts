import type { Session } from '../../ground/session';

/** The actions of the calendar, day by day. Its data comes later. */
export class CalendarActions {
  constructor(readonly session: Session) {}

  start() {}

  stop() {}
}
