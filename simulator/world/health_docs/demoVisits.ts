/*
 * Builds the documents of ten made-up visits to a doctor. Each visit is written down once, as a
 * short record in visits, and demoVisits turns it into a notebook, an exam result and a
 * urinalysis. The notebook points to the other two by id and type, so these are built first. The
 * place of a visit in the list runs through everything: it is part of the ids and times, seeds the
 * measured values and decides who gets the scans. Files are stored through the keep function of
 * the caller, and what it returns goes into the result as it is.
 */
import { chance } from '../chance';
import { timeOn } from '../timeOn';

type KeepFile = (name: string, originalName?: string) => object;

/** By name: the unit, and the bounds of what is normal. */
const laboratory: Record<string, [unit: string, low: number, high: number]> = {
  白细胞: ['10⁹/L', 3.5, 9.5],
  红细胞: ['10¹²/L', 3.8, 5.1],
  血红蛋白: ['g/L', 115, 150],
  血小板: ['10⁹/L', 125, 350],
  总胆固醇: ['mmol/L', 2.8, 5.2],
  甘油三酯: ['mmol/L', 0.5, 1.7],
  低密度脂蛋白: ['mmol/L', 1.5, 3.4],
  空腹血糖: ['mmol/L', 3.9, 6.1],
  谷丙转氨酶: ['U/L', 7, 40],
  尿酸: ['μmol/L', 155, 357],
  促甲状腺激素: ['mIU/L', 0.35, 4.94],
  铁蛋白: ['ng/mL', 13, 150],
};

/**
 * These names are looked up in laboratory, so a name without an entry there makes measured throw.
 */
const blood = ['白细胞', '红细胞', '血红蛋白', '血小板'];
const fats = ['总胆固醇', '甘油三酯', '低密度脂蛋白'];

interface Visit {
  daysAgo: number;
  title: string;
  complaint: string;
  /**
   * More than text: 膀胱炎 in it makes the urinalysis of the visit show an infection.
   */
  diagnosis: string;
  /** What it is called, and what was measured. */
  exam: [name: string, items: string[]];
  /**
   * A visit without it gets no 处方 section in its notebook.
   */
  medicine?: [name: string, dose: string, use: string];
  /**
   * Needs at least one line, as the first is also quoted in the comments of the result.
   */
  advice: string[];
  indication: string;
}

/**
 * The newest comes first, and the order matters: the visit at place 0 gets the scans and its own
 * creatinine value. A visit put in between shifts the ids, times and seeds of those after it.
 */
const visits: Visit[] = [
  {
    daysAgo: 12,
    title: '市第一医院年度体检',
    complaint: '无明显不适，例行体检。平时久坐，偶有肩颈酸痛。',
    diagnosis: '血脂临界升高；轻度脂肪肝',
    exam: ['腹部彩超与血脂', [...fats, '空腹血糖', '谷丙转氨酶', '尿酸']],
    advice: ['清淡饮食，少吃油炸食品和动物内脏', '每周快走或游泳五次，每次半小时', '三个月后空腹复查血脂'],
    indication: '肝脏形态大小正常，实质回声稍增强。胆囊、胰腺、脾脏及双肾未见明显异常。',
  },
  {
    daysAgo: 46,
    title: '社区卫生中心感冒复诊',
    complaint: '咳嗽五天，已不发热，夜间有少量白痰。',
    diagnosis: '上呼吸道感染恢复期',
    exam: ['血常规', blood],
    medicine: ['氨溴索口服溶液', '每次 10 mL', '每日两次，饭后服用'],
    advice: ['多喝温水，保证睡眠', '咳嗽超过两周请再来就诊'],
    indication: '白细胞恢复正常，未见细菌感染迹象。',
  },
  {
    daysAgo: 103,
    title: '市第一医院泌尿外科门诊',
    complaint: '尿频三天，伴轻微灼热感。',
    diagnosis: '急性膀胱炎',
    exam: ['血常规与尿酸', [...blood, '尿酸']],
    medicine: ['磷霉素氨丁三醇散', '每次 3 g', '睡前空腹服用，仅一次'],
    advice: ['每天饮水 2000 mL 以上，不要憋尿', '一周后复查尿常规'],
    indication: '血常规基本正常，结合症状考虑下尿路感染。',
  },
  {
    daysAgo: 168,
    title: '市中医院内科门诊',
    complaint: '近一个月入睡困难，白天易疲倦。',
    diagnosis: '失眠，轻度焦虑状态',
    exam: ['甲状腺功能', ['促甲状腺激素', '空腹血糖']],
    medicine: ['酸枣仁颗粒', '每次一袋', '睡前一小时温水冲服'],
    advice: ['固定起床时间，午后不喝咖啡', '睡前一小时放下手机'],
    indication: '甲状腺功能正常。',
  },
  {
    daysAgo: 239,
    title: '市第一医院皮肤科门诊',
    complaint: '双手手背反复起疹，遇洗涤剂后加重。',
    diagnosis: '接触性皮炎',
    exam: ['血常规', blood],
    medicine: ['糠酸莫米松乳膏', '薄涂患处', '每日一次，不超过一周'],
    advice: ['做家务时戴棉衬手套', '洗手后及时涂护手霜'],
    indication: '各项计数在正常范围内。',
  },
  {
    daysAgo: 301,
    title: '社区卫生中心血脂复查',
    complaint: '半年前血脂偏高，调整饮食后复查。',
    diagnosis: '血脂较前好转',
    exam: ['血脂', fats],
    advice: ['继续目前的饮食和运动习惯'],
    indication: '总胆固醇较上次下降，接近正常上限。',
  },
  {
    daysAgo: 377,
    title: '市第一医院年度体检',
    complaint: '无明显不适，例行体检。',
    diagnosis: '血脂临界升高',
    exam: ['血脂与肝功能', [...fats, '谷丙转氨酶', '空腹血糖']],
    advice: ['控制体重，减少外卖', '半年后复查血脂'],
    indication: '肝功能正常，血脂处于临界水平。',
  },
  {
    daysAgo: 462,
    title: '市妇幼保健院妇科门诊',
    complaint: '月经量偏多半年，活动后乏力。',
    diagnosis: '轻度缺铁性贫血',
    exam: ['血常规与铁蛋白', [...blood, '铁蛋白']],
    medicine: ['琥珀酸亚铁片', '每次 0.1 g', '每日两次，饭后与维生素 C 同服'],
    advice: ['多吃瘦肉、菠菜和黑木耳', '服药期间不喝浓茶'],
    indication: '血红蛋白接近正常下限，铁储备不足。',
  },
  {
    daysAgo: 553,
    title: '市第一医院急诊内科',
    complaint: '进食海鲜后腹痛腹泻一天。',
    diagnosis: '急性胃肠炎',
    exam: ['血常规', blood],
    medicine: ['口服补液盐', '每次一袋', '溶于 250 mL 温水，随时饮用'],
    advice: ['先喝粥和面汤，两天后恢复正常饮食'],
    indication: '白细胞接近正常上限，提示轻度炎症反应。',
  },
  {
    daysAgo: 640,
    title: '社区卫生中心建立健康档案',
    complaint: '首次建档，无慢性病史。',
    diagnosis: '身体状况良好',
    exam: ['血常规与血糖', [...blood, '空腹血糖']],
    advice: ['每年体检一次', '保持规律作息'],
    indication: '各项指标均在正常范围内。',
  },
];

/** Three documents for each visit: the notebook, and what it leads to. The newest result has pictures and a PDF. */
export const demoVisits = (keep: KeepFile) =>
  visits.flatMap((visit, place) => {
    // The place moves the time a little: 10 for the first visit, 19 for the last. The three
    // documents follow it by 30, 60 and 120 minutes, so a list with the newest first shows the
    // notebook, then the result, then the urinalysis.
    const time = timeOn(visit.daysAgo, 9, 10 + place);
    const [examName, items] = visit.exam;
    // The seed of a value is place * 20 + index: the fourth item of the visit at place 2 uses 43.
    // With up to 20 items in an exam no two visits share a seed.
    const result = {
      id: `result-${place}`,
      type: 'result_data',
      category: 'exam_file',
      content: examName,
      updated_time: time + 3600,
      detail: {
        created_time: time + 3600,
        entries: items.map((name, index) => measured(name, chance(place * 20 + index))),
        references: place ? [] : scans(keep),
        execution: { indication: visit.indication, comments: `${visit.diagnosis}。${visit.advice[0]}。` },
      },
    };
    // Decides both the signs in the urinalysis and the attention line in the notebook, so that the
    // two agree.
    const hasInfection = visit.diagnosis.includes('膀胱炎');
    const urinalysis = {
      id: `urinalysis-${place}`,
      type: 'urinalysis',
      category: 'exam_file',
      content: '尿常规',
      updated_time: time + 1800,
      detail: { facts: urineFacts(place, hasInfection) },
    };
    // A document is opened by id and type together, so the entries carry both doc_id and doc_type,
    // taken from the objects above.
    const notebook = {
      id: `notebook-${place}`,
      type: 'clinical_notebook',
      category: 'clinical',
      content: visit.title,
      updated_time: time + 7200,
      detail: {
        sections: [
          { title: '主诉', entries: [{ content: visit.complaint }] },
          { title: '诊断', entries: [{ content: visit.diagnosis }] },
          {
            title: '检查检验',
            entries: [
              { type: 'ExamEntry', content: examName, doc_id: result.id, doc_type: result.type },
              {
                type: 'LabTestEntry',
                content: urinalysis.content,
                doc_id: urinalysis.id,
                doc_type: urinalysis.type,
                ...(hasInfection && { attention: '白细胞和亚硝酸盐阳性' }),
              },
            ],
          },
          ...(visit.medicine ? [{ title: '处方', entries: [prescription(visit.medicine)] }] : []),
        ],
        entries: visit.advice.map((content) => ({ content })),
      },
    };
    return [notebook, result, urinalysis];
  });

function measured(term_ref: string, luck: number) {
  const [unit, low, high] = laboratory[term_ref]!;
  // Luck from 0 to 1 lands between 15% and 95% of the way from low to high, so within the bounds.
  // For 总胆固醇 with luck 0.5 that is 2.8 + 2.4 * 0.55 = 4.12.
  const value = low + (high - low) * (0.15 + 0.8 * luck);
  // A small range needs its decimals: 4.12 stays as it is, while 134.25 for 血红蛋白, whose upper
  // bound is 150, becomes 134.
  return { term_ref, value: value.toFixed(high < 20 ? 2 : 0), unit };
}

const prescription = ([content, dose, use]: NonNullable<Visit['medicine']>) => ({
  type: 'MedicationEntry',
  content,
  extra: [
    { key: '剂量', value: dose },
    { key: '用法', value: use },
  ],
});

/**
 * Each call stores the six files anew, so it is made for one visit only.
 */
const scans = (keep: KeepFile) => [
  ...['liver', 'gallbladder', 'pancreas', 'spleen', 'kidney'].map((organ) => keep(`${organ}.jpg`)),
  keep('report.pdf', '腹部彩超报告.pdf'),
];

/**
 * The seed is the place of the visit. Seed 0 gives a 尿肌酐 of 27.1, above its upper bound of 19.2;
 * the other visits get 9.6, within it.
 */
function urineFacts(seed: number, hasInfection: boolean) {
  const sign = (name: string, value = '-') => ({ name, value, scale: 'Ord', normal_range: ['-'] });
  return [
    { name: '酸碱度', value: Number((5.4 + chance(seed) * 1.6).toFixed(1)), scale: 'Qn', normal_range: [4.5, 8] },
    { name: '比重', value: Number((1.008 + chance(seed + 9) * 0.016).toFixed(3)), scale: 'Qn', normal_range: [1.003, 1.03] },
    { name: '尿肌酐', value: seed ? 9.6 : 27.1, unit: 'mmol/L', scale: 'Qn', normal_range: [2.5, 19.2] },
    { name: '尿胆原', value: '±', scale: 'Ord', normal_range: ['-', '±'] },
    sign('白细胞', hasInfection ? '2+' : '-'),
    sign('亚硝酸盐', hasInfection ? '+' : '-'),
    sign('隐血', hasInfection ? '+' : '-'),
    sign('尿蛋白'),
    sign('葡萄糖'),
    sign('酮体'),
    sign('胆红素'),
  ];
}
