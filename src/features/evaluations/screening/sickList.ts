/*
 * Holds the fixed texts about each disease, in a map from the disease id to its entry. The card
 * and the detail page look entries up by the id that came with the recommendation, so the keys
 * have to match those ids exactly, including case: "CKD" is found, "ckd" is not. An id without an
 * entry makes the card disabled and the detail page a placeholder.
 */
import type { SignName } from './SicknessSign';

/**
 * All fields are required, because the screens show them without a fallback once an entry is
 * found.
 */
export interface SickInfo {
  /**
   * The title of the detail page. The card shows the name from its own data instead, so the two
   * can differ.
   */
  name: string;
  /**
   * Appears twice, on the card and in the label under the title of the detail page.
   */
  subTitle: string;
  /**
   * For the detail page; the card shows the reason in its place.
   */
  description: string;
  /** How often to look. */
  reason: string;
  /**
   * Shown in this order, one box each. The name doubles as a React key, so it may occur once per
   * disease, though different diseases can share one such as 尿常规.
   */
  screening_method: { name: string; method: string }[];
  /**
   * One line per source. The number in brackets is part of the text and is not computed, so
   * inserting or moving a line means numbering the rest again.
   */
  document: string[];
  /**
   * Must be one of the drawings in SicknessSign; a misspelt name does not compile.
   */
  img: SignName;
}

/** What the app tells of the diseases that the server can recommend to look for. */
export const SickListInfo = new Map<string, SickInfo>([
  [
    'diabetes',
    {
      name: '糖尿病',
      subTitle: '55-59岁高发的慢性疾病之一',
      description:
        '糖尿病使血糖长期偏高。早期往往没有感觉，时间久了会影响眼睛、肾脏、血管和神经。及早发现，就能通过饮食、运动和治疗把它控制好。',
      reason: '建议每年查一次空腹血糖，及早发现变化。',
      screening_method: [
        { name: '空腹血糖', method: '每年一次，抽血前8小时不进食' },
        { name: '口服葡萄糖耐量试验', method: '空腹血糖偏高时，听从医生安排' },
      ],
      document: [
        '[1] 中华医学会糖尿病学分会. 中国2型糖尿病防治指南（2020年版）',
        '[2] 国家基层糖尿病防治管理指南（2022）',
        '[3] 国家基本公共卫生服务规范（第三版）',
      ],
      img: 'drops',
    },
  ],
  [
    'CKD',
    {
      name: '慢性肾脏病',
      subTitle: '55-59岁高发的慢性疾病之一',
      description:
        '肾脏负责排出身体里的废物和多余的水分。它的功能减退时，人很久都不会有感觉。血压高、血糖高或家人有肾病的人，更需要定期看一看。',
      reason: '建议每年查一次尿液和血肌酐，简单又可靠。',
      screening_method: [
        { name: '尿常规', method: '每年一次，也可以在家中经常检测' },
        { name: '尿白蛋白与肌酐比值', method: '每年一次，留取晨尿最准确' },
        { name: '血肌酐与肾小球滤过率', method: '每年一次，抽血检查' },
        { name: '血压测量', method: '每次检查时测量，偏高时在家中连续记录' },
        { name: '肾脏超声', method: '其他结果异常时，听从医生安排' },
      ],
      document: [
        '[1] 慢性肾脏病早期筛查、诊断及防治指南（2022年版）',
        '[2] 中国糖尿病肾脏病防治指南（2021年版）',
        '[3] KDIGO 2012 Clinical Practice Guideline for the Evaluation and Management of Chronic Kidney Disease',
        '[4] KDIGO 2024 Clinical Practice Guideline for the Evaluation and Management of Chronic Kidney Disease',
        '[5] KDIGO 2022 Clinical Practice Guideline for Diabetes Management in Chronic Kidney Disease',
      ],
      img: 'waves',
    },
  ],
  [
    'high_bp',
    {
      name: '高血压',
      subTitle: '55-59岁高发的慢性疾病之一',
      description:
        '血压长期偏高会悄悄加重心脏和血管的负担。多数人没有不舒服，只有测量才能知道。少盐、运动和按时服药，都能让它回到合适的范围。',
      reason: '建议每年至少测量一次血压，偏高时在家中多测几天。',
      screening_method: [
        { name: '诊室血压', method: '每年至少一次' },
        { name: '家庭血压', method: '偏高时连续测量7天，早晚各一次' },
        { name: '24小时动态血压', method: '结果时高时低时，听从医生安排' },
        { name: '血生化', method: '血压偏高时，每年查一次血糖、血脂和肌酐' },
        { name: '尿常规', method: '血压偏高时，每年一次' },
        { name: '心电图', method: '血压偏高时，每年一次' },
      ],
      document: ['[1] 中国高血压防治指南（2018年修订版）', '[2] 国家基层高血压防治管理指南2020版'],
      img: 'gauge',
    },
  ],
  [
    'CHD',
    {
      name: '心脏病',
      subTitle: '55-59岁高发的慢性疾病之一',
      description:
        '最常见的心脏病是为心脏供血的血管变窄。控制血压、血脂和血糖，不吸烟，经常活动，能明显降低风险。如果突然胸痛、胸闷或出冷汗，请立即拨打120。',
      reason: '建议每年查一次血脂、血压和血糖。',
      screening_method: [
        { name: '血压测量', method: '每年至少一次' },
        { name: '血脂', method: '每年一次，空腹抽血' },
        { name: '空腹血糖', method: '每年一次' },
        { name: '静息心电图', method: '每年体检时一次' },
        { name: '运动负荷试验', method: '活动后胸闷时，听从医生安排' },
        { name: '冠状动脉CT', method: '其他结果异常时，听从医生安排' },
      ],
      document: [
        '[1] 中国心血管病一级预防指南（2020）',
        '[2] 中国心血管病风险评估和管理指南（2019）',
        '[3] 中国血脂管理指南（2023年）',
        '[4] 稳定性冠心病诊断与治疗指南（2018）',
      ],
      img: 'pulse',
    },
  ],
  [
    'breast_cancer',
    {
      name: '乳腺癌',
      subTitle: '55-59岁女性高发的肿瘤',
      description:
        '乳腺癌发现得越早，治疗越简单，效果也越好。许多早期的变化摸不到，要靠检查才能看见。发现肿块、皮肤凹陷或乳头溢液时，请不要等到下次筛查。',
      reason: '建议每一到两年做一次乳腺筛查。',
      screening_method: [{ name: '乳腺X线摄影', method: '每一到两年一次，必要时加做超声' }],
      document: [
        '[1] 中国女性乳腺癌筛查与早诊早治指南（2021，北京）',
        '[2] 中国抗癌协会乳腺癌诊治指南与规范（2021年版）',
        '[3] 乳腺癌诊疗指南（2022年版）',
      ],
      img: 'ribbon',
    },
  ],
]);
