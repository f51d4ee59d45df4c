import { contents } from './actionContents';

interface Descriptor {
  type: string;
  record_id?: string;
  content_btn?: { items: object[] };
  content?: object;
}

/** A kind of action, as the server describes it. */
export interface Term {
  id: string;
  action_type: string;
  title: string;
  subtitle: string;
  default_target: number;
  unit: string;
  time_range?: string;
  /** What it offers in each of its states. */
  actions?: { active: Descriptor; done?: Descriptor };
}

interface More extends Partial<Term> {
  /** The buttons that check it off. */
  buttons?: object[];
  record_id?: string;
}

function term(id: string, type: string, title: string, subtitle: string, { buttons, record_id, ...fields }: More = {}): Term {
  const content = type === 'short_science_popularization' ? { record_id: id } : contents[id];
  const active = {
    type,
    ...(record_id && { record_id }),
    ...(buttons && { content_btn: { items: buttons } }),
    ...(content && { content }),
  };
  const actions = { active, done: { type } };
  return { id, action_type: 'health_action', title, subtitle, default_target: 1, unit: '', actions, ...fields };
}

const minutes = (count: number) => ({ unit: 'second', default_target: count * 60 });

/** What people can plan for a day. */
export const actionTerms: readonly Term[] = [
  term('morning_basic_urinalysis', 'urine', '晨尿检测', '起床后的第一次尿液'),
  term('evening_basic_urinalysis', 'urine', '晚间尿检', '睡前完成一次检测'),
  term('random_basic_urinalysis', 'urine', '随机尿检', '白天任意时间'),
  term('morning_office_health_urinalysis', 'urine', '晨间压力检测', '了解身体的疲劳程度'),
  term('evening_office_health_urinalysis', 'urine', '晚间压力检测', '了解一天的压力'),
  term('random_office_health_urinalysis', 'urine', '随机压力检测', '白天任意时间'),
  term('important_regular_test', 'urine_list', '回顾检测报告', '看看这周身体的变化'),

  term('drink_water_2000', 'quantity_progress', '喝水 2000 毫升', '少量多次，全天均匀饮水', {
    unit: 'ml',
    default_target: 2000,
    buttons: [{ input: 200 }, { input: 500 }],
  }),
  term('moment_of_meditation', 'time_progress', '片刻冥想', '静坐半小时，放松身心', minutes(30)),
  term('lack_of_sunlight', 'time_progress', '晒太阳', '每天 20 分钟，促进钙吸收', minutes(20)),
  term('speed_walking_25', 'time_progress', '快走 25 分钟', '微微出汗，还能说话的速度', minutes(25)),

  term('egg_supplement', 'punch_the_clock', '吃一个鸡蛋', '早餐来一份优质蛋白'),
  term('take_a_calcium_supplement', 'punch_the_clock', '补充钙质', '牛奶、豆腐和绿叶菜都是好选择'),
  term('VC_supplement', 'punch_the_clock', '补充维生素 C', '每天一份新鲜水果'),
  term('supplement_GABA', 'punch_the_clock', '睡前放松', '把身体调到休息模式', {
    buttons: [{ btn_cmd: 'create_and_update_actions', cmd_settings: { create_params: { weeks: 1 } } }],
  }),
  term('mediterranean_diet', 'punch_the_clock', '地中海式一餐', '多蔬菜、全谷物和鱼'),

  term('causes_of_ca_loss', 'short_science_popularization', '钙是怎么流失的', '三分钟读懂日常小习惯'),
  term('important_drink_water', 'short_science_popularization', '为什么要好好喝水', '口渴之前，身体已经在等了'),
  term('reason_of_regular_test', 'short_science_popularization', '为什么要定期检测', '一次看状态，多次看变化'),
  term('chinese_standard_daily_calcium_intake', 'short_science_popularization', '每天需要多少钙', '科普小知识'),

  term('morning_blood_pressure', 'blood_pressure', '晨间血压', '起床后静坐五分钟再测量'),
  term('fat_scale', 'fat_scale', '称体重', '晨起空腹时最准'),
  term('emotion_diary', 'questionnaire', '心情小记', '花一分钟看看今天的自己', { record_id: 'emotion_diary' }),
];
