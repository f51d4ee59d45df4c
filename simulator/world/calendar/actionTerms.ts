const term = (id: string, title: string, subtitle: string, type: string, unit = '', default_target = 1) => ({
  id,
  action_type: 'health_action',
  title,
  subtitle,
  default_target,
  unit,
  actions: { active: { type }, done: { type } },
});

/** What people can plan for a day. */
export const actionTerms = [
  term('morning_basic_urinalysis', '晨尿检测', '起床后的第一次尿液', 'urine'),
  term('evening_basic_urinalysis', '晚间尿检', '睡前完成一次检测', 'urine'),
  term('random_basic_urinalysis', '随机尿检', '白天任意时间', 'urine'),
  term('morning_office_health_urinalysis', '晨间压力检测', '了解身体的疲劳程度', 'urine'),
  term('evening_office_health_urinalysis', '晚间压力检测', '了解一天的压力', 'urine'),
  term('random_office_health_urinalysis', '随机压力检测', '白天任意时间', 'urine'),
  term('drink_water_2000', '喝水 2000 毫升', '少量多次，全天均匀饮水', 'quantity_progress', '毫升', 2000),
  term('moment_of_meditation', '片刻冥想', '静坐五分钟，放松身心', 'time_progress', 'second', 300),
  term('lack_of_sunlight', '晒太阳', '每天 20 分钟，促进钙吸收', 'time_progress', 'second', 1200),
  term('morning_blood_pressure', '晨间血压', '起床后静坐五分钟再测量', 'blood_pressure'),
];
