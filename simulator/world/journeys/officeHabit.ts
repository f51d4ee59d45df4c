import { dayFromToday } from '../calendar/days';

interface Planned {
  id: string;
  state: 'active' | 'planned' | 'done';
  button_text?: string;
  progress: number;
  goal: number;
  /** What the button does. */
  action: string;
}

const section = 'action_detail';

/** What the actions are about, with all that the screens for them show. */
const details = [
  {
    section,
    id: 'morning_urine',
    title: '晨尿检测',
    subtitle: '起床后的第一次尿液',
    action_type: 'once',
  },
  {
    section,
    id: 'drink_water',
    title: '喝水',
    subtitle: '少量多次，别等口渴',
    action_type: 'progress',
    scale: 'quantity',
    input_range: [250, 500],
    default_target: 2000,
    tips: ['在桌上放一杯水，看见就会想起来喝。', '起床后先喝一杯温水。'],
    message: [
      { id: 'action_tips', name: '怎么喝', message: ['每小时喝几口，不要一次喝太多。', '白水和淡茶最好。'] },
      { id: 'common_mistakes', name: '常见误区', message: ['甜饮料不能代替水。', '心脏或肾脏不好的人，请按医生说的量喝。'] },
    ],
  },
  {
    section,
    id: 'shoulder_arm_stretch',
    title: '拉伸肩膀',
    subtitle: '坐久了，动一动',
    action_type: 'progress',
    scale: 'time',
    default_target: 300,
    tips: ['动作慢一点，感到疼就停下来。'],
    message: [{ id: 'action_tips', name: '怎么做', message: ['双手交叉举过头顶，向上伸展十秒。', '放松，再来一次。'] }],
  },
  {
    section,
    id: 'supply_vc',
    title: '补充维生素 C',
    subtitle: '一份新鲜水果',
    action_type: 'once',
    default_target: 1,
    tips: ['橙子、猕猴桃和草莓都不错。'],
  },
];

const goals: Record<string, number> = { drink_water: 2000, shoulder_arm_stretch: 300 };

function planned(day: number, id: string, progress = 0): Planned {
  const goal = goals[id] ?? 1;
  const state = progress >= goal ? 'done' : day === 0 ? 'active' : 'planned';
  const isTest = id === 'morning_urine';
  const [button_text, action] =
    isTest && state === 'done' ? ['查看', 'goto_urine_list'] : ['开始', `start_${isTest ? 'urine' : id}`];
  return { id, state, progress, goal, action, ...(day === 0 && { button_text }) };
}

/** The plan of somebody who sits all day, for the next two weeks. */
export function officeHabit() {
  const plans = Array.from({ length: 14 }, (_, day) => ({
    date: dayFromToday(day),
    actions: [
      ...(day % 3 === 0 ? [planned(day, 'morning_urine', day === 0 ? 1 : 0)] : []),
      planned(day, 'drink_water', day === 0 ? 500 : 0),
      planned(day, 'shoulder_arm_stretch'),
      planned(day, 'supply_vc'),
    ],
  }));
  return { plans, entries: [{ section: 'plan', type: 'ActionCalendarEntry', plans }, ...details] };
}
