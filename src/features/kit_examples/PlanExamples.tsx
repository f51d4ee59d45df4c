/*
 * Draws the small week calendar once, from seven fixed days that are done, expired, active or
 * planned.
 */
import { MiniWeekCalender } from '../calendar/shared/notes/MiniWeekCalender';

const states = ['done', 'expired', 'done', 'active', 'planned', 'planned', 'planned'];
const days = states.map((status, index) => ({ date: `2024-03-0${index + 4}`, status, weekday: index + 1 }));

export const PlanExamples = () => <MiniWeekCalender data={{ days }} />;
