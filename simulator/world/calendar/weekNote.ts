import { isDone, stateOf, type PlannedAction } from './Calendar';
import { dayFromToday, daysFrom } from './days';

const buttons: Readonly<Record<string, object | undefined>> = {
  done: { action_text: '查看', action: 'goto_urine_list' },
  active: { action_text: '去检测', action: 'start_urine' },
};

const shortDate = (date = '') => `${Number(date.slice(5, 7))}月${Number(date.slice(8))}日`;

/** What the server writes about a week of tests. */
export function weekEntries(monday: string, tests: PlannedAction[], title = '每四天，关心一下自己') {
  const week = daysFrom(monday, 7);
  const value = (title: string, icon: string, value: number, unit: string, description?: string[]) => ({
    section: 'plan',
    type: 'SingleValueItemEntry',
    title,
    icon,
    value: String(value),
    unit,
    description,
  });
  return [
    {
      section: 'header',
      type: 'HeadTextEntry',
      subtitle: `${shortDate(week[0])} – ${shortDate(week.at(-1))}`,
      title,
    },
    value('本周检测', 'URINE', tests.length, '次', ['起床后的第一次尿液最能说明身体的状况。', '每次只需要一片 A 型芯片。']),
    value('已完成', 'RIGHT', tests.filter(isDone).length, '次'),
    value('检测间隔', 'CLOCK', 4, '天', ['有规律地检测，才能看清变化。']),
    {
      section: 'procedure',
      type: 'ActionCalendarEntry',
      calendar_type: 'week',
      start_date: monday,
      current_date: dayFromToday(0),
      actions: [{ name: 'urine', title: '尿液检测', icon: 'URINE' }],
      days: tests.map((test) => {
        const status = stateOf(test);
        return { date: test.date, actions: [{ name: 'urine', text: '晨尿检测', status, ...buttons[status] }] };
      }),
    },
  ];
}
