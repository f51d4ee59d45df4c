import { clock } from '../../ground/clock';
import type { CalendarActions } from './CalendarActions';

/**
 * What the days say of an action of today. It can be more than what a screen was opened with: a link is older, a change
 * shows late or comes from another phone, and each midnight all begins anew. `isKnown`: the days have come. Who adds to an
 * older number before that takes away what was done since.
 */
export function progressToday({ days, growth }: Pick<CalendarActions, 'days' | 'growth'>, type: string) {
  const { today } = clock;
  const day = days.find(({ date }) => date === today);
  const isKnown = Boolean(day) || growth.progress === 'loaded';
  return { today, isKnown, progress: day?.actions.find((action) => action.type === type)?.progress };
}
