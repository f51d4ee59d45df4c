/**
 * Holds the reference lists of the health data: the indices that a result can refer to, with their
 * normal ranges, and the tags for a record. Small helpers fill in what indices of one sort have in
 * common, and labTests collects their output beside the ones written out in full. The tags are
 * written by category and then flattened into healthTags, where systemTag looks up a name. Results
 * refer to an index as `lab_tests:` and its id, so ids have to stay unique and in step with those
 * references.
 */
interface LabTest {
  id: string;
  name: string;
  scale: 'Qn' | 'Ord';
  /**
   * For Qn the lower and upper bound, such as 90 and 140; for Ord the list of normal values, here
   * just '-'. It is empty for ofBody, so code that reads bounds has to expect none.
   */
  normal_range: (number | string)[];
  /**
   * Set for Ord, from the negative result upwards: five steps by default, two where a test says
   * just yes or no.
   */
  ord_values?: string[];
  /**
   * Undefined for a bare number such as PH, and for Ord.
   */
  unit?: string;
}

/** One that a test strip tells in steps. */
const steps = (id: string, name: string, ord_values = ['-', '+-', '+', '++', '+++']): LabTest => ({
  id,
  name,
  scale: 'Ord',
  normal_range: ['-'],
  ord_values,
});

/** Measured at home, by the time of the day. */
const sugar = (id: string, name: string, highest = 6.1): LabTest => ({
  id: `Home_BG_${id}`,
  name,
  scale: 'Qn',
  normal_range: [3.9, highest],
  unit: 'mmol/L',
});

/** What is normal depends on the person. */
const ofBody = (id: string, name: string, unit?: string): LabTest => ({ id, name, scale: 'Qn', normal_range: [], unit });

/** The indices that results are made of. */
export const labTests: LabTest[] = [
  { id: 'BP_Sys', name: '收缩压', scale: 'Qn', normal_range: [90, 140], unit: 'mmHg' },
  { id: 'BP_Dias', name: '舒张压', scale: 'Qn', normal_range: [60, 90], unit: 'mmHg' },
  { id: 'HeartRate', name: '心率', scale: 'Qn', normal_range: [60, 100], unit: '/min' },
  { id: 'SpO2', name: '血氧饱和度', scale: 'Qn', normal_range: [95, 100], unit: '%' },
  { id: 'RR', name: '呼吸率', scale: 'Qn', normal_range: [12, 20], unit: '/min' },
  { id: 'QT', name: 'QT间期', scale: 'Qn', normal_range: [350, 440], unit: 'ms' },
  { id: 'MA', name: '微量白蛋白', scale: 'Qn', normal_range: [0, 20], unit: 'mg/L' },
  steps('PRO_SQ', '蛋白质'),
  steps('BLD_SQ', '潜血'),
  steps('LEU_SQ', '白细胞'),
  steps('NIT_SQ', '亚硝酸盐', ['-', '+']),
  steps('GLU_SQ', '葡萄糖'),
  steps('KET_SQ', '酮体'),
  steps('BIL_SQ', '胆红素'),
  { id: 'CA', name: '尿钙', scale: 'Qn', normal_range: [1, 7.5], unit: 'mmol/L' },
  { id: 'CR', name: '肌酐', scale: 'Qn', normal_range: [2.5, 20], unit: 'mmol/L' },
  { id: 'PH', name: '酸碱度', scale: 'Qn', normal_range: [5, 8] },
  { id: 'SG', name: '比重', scale: 'Qn', normal_range: [1.003, 1.03] },
  { id: 'VC', name: '维生素C', scale: 'Qn', normal_range: [0.6, 5.6], unit: 'mmol/L' },
  { id: 'ACR', name: '白蛋白肌酐比', scale: 'Qn', normal_range: [0, 30], unit: 'mg/g' },
  sugar('BB', '空腹血糖'),
  sugar('AB', '早餐后血糖', 7.8),
  sugar('BL', '午餐前血糖'),
  sugar('AL', '午餐后血糖', 7.8),
  sugar('BD', '晚餐前血糖'),
  sugar('AD', '晚餐后血糖', 7.8),
  sugar('Night', '夜间血糖'),
  sugar('BeforeDawn', '凌晨血糖'),
  sugar('Random', '随机血糖', 11.1),
  ofBody('BodyHeight', '身高', 'cm'),
  ofBody('Weight', '体重', 'kg'),
  ofBody('BMI', 'BMI'),
  steps('ARR', '心律不齐', ['-', '+']),
  ofBody('PBF', '体脂率', '%'),
  ofBody('FW', '脂肪量', 'kg'),
  ofBody('VF', '内脏脂肪等级'),
  ofBody('OD', '肥胖度'),
  ofBody('PSM', '骨骼肌率', '%'),
  ofBody('SMW', '骨骼肌量', 'kg'),
  ofBody('PM', '肌肉率', '%'),
  ofBody('SW', '骨量', 'kg'),
  ofBody('PW', '水分率', '%'),
  ofBody('BWW', '水分量', 'kg'),
  ofBody('BMR', '基础代谢', 'kcal'),
  ofBody('PPRO', '蛋白质率', '%'),
  ofBody('FFM', '去脂体重', 'kg'),
  ofBody('PA', '身体年龄', '岁'),
];

/**
 * The hint becomes additional_info, which is undefined for a tag without one.
 */
type Tag = [id: string, name: string, hint?: string];

/**
 * The key of each list becomes the category_id of its tags. An id has to be unique across the
 * lists, since systemTag searches by id alone and takes the first match.
 */
const tagsByCategory: Record<string, Tag[]> = {
  food: [
    ['staple_food', '主食', '吃了多少主食？'],
    ['extra_meal', '加餐', '加餐吃了什么？'],
    ['greasy', '油腻', '吃了什么油腻的食物？'],
    ['high_salt', '高盐', '吃了什么偏咸的食物？'],
    ['snake', '零食', '吃了什么零食？'],
    ['fruit', '水果', '吃了什么水果？'],
    ['meat_egg_milk', '肉蛋奶'],
    ['viscus', '动物内脏'],
  ],
  sport: [
    ['run', '跑步', '运动了多长时间？'],
    ['walk', '散步', '运动了多长时间？'],
    ['exercise', '健身', '运动了多长时间？'],
  ],
  sleep: [
    ['sleep_well', '睡得好'],
    ['nap', '午睡', '睡了多久？'],
    ['insomnia', '失眠', '睡了多久？'],
    ['early_awakening', '早醒', '几点醒的？'],
    ['stay_up_late', '熬夜', '几点睡的？'],
  ],
  medicine: [
    ['use_medicine', '按时服药', '吃了什么药？'],
    ['medicine', '临时用药', '吃了什么药？'],
  ],
  life: [
    ['drink', '饮酒', '喝了多少？'],
    ['smoke', '吸烟', '抽了几支？'],
    ['sunbathe', '晒太阳'],
  ],
  mood: [
    ['happy', '开心'],
    ['peace', '平静'],
    ['nervous', '紧张'],
    ['stressfulness', '压力大'],
    ['depression', '低落'],
  ],
  symptom: [
    ['fatigue', '乏力'],
    ['palpitation', '心悸'],
    ['fever', '发热', '体温多少？'],
    ['sweat', '多汗'],
    ['thirsty', '口渴'],
    ['backache', '腰痛'],
    ['frequent_micturition', '尿频'],
    ['urgent_micturition', '尿急'],
    ['pain_micturition', '尿痛'],
    ['vagina_discomfort', '私处不适'],
  ],
  other: [['MCP', '生理期']],
};

/** What people add to a record. */
export const healthTags = Object.entries(tagsByCategory).flatMap(([category_id, tags]) =>
  tags.map(([id, name, additional_info]) => ({ id, name, category_id, additional_info, display: true })),
);

/**
 * An id that isn't in healthTags throws a TypeError here, as find gives undefined. For 'nap' the
 * term_ref is health_tags:nap and the value 午睡.
 */
export const systemTag = (id: string) => ({
  term_ref: `health_tags:${id}`,
  type: 'system',
  value: healthTags.find((tag) => tag.id === id)!.name,
});
