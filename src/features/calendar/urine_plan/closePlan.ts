/** The first day of the week that was last left. */
export const LAST_WEEK_KEY = 'urine_plan_start_date';
