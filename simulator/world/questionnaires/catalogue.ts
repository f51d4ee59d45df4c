import type { Questionnaire } from './grade';
import { howOften, several, severalWorth, yesOrNo } from './questionKinds';

/** The questionnaires that people can choose from. */
export const catalogue: Questionnaire[] = [
  {
    id: 'vascular_age',
    title: '血管年龄测评',
    subtitle: '看看血管比您年轻还是年长',
    desc: '血管会随着年龄慢慢变硬，吸烟和偏高的血压会让它老得更快。回答几个问题，了解自己的血管状态，并知道从哪里开始改变。',
    refs: ['《中国高血压防治指南（2018年修订版）》', '《中国心血管病一级预防指南》（2020）'],
    questions: [
      {
        id: 'q1',
        type: 'radio',
        question: '您现在吸烟吗？',
        options: [
          { text: '吸烟', points: 1 },
          { text: '不吸烟', skip_to: 'q3' },
        ],
      },
      {
        id: 'q2',
        type: 'radio',
        question: '您每天大约吸多少支？',
        options: [{ text: '5支以内' }, { text: '6到20支', points: 1 }, { text: '20支以上', points: 2 }],
      },
      {
        id: 'q3',
        type: 'numeric',
        question: '您最近一次测得的收缩压（高压）是多少？',
        unit: 'mmHg',
        range: '[0,250]',
        limit: 139,
      },
    ],
    grades: [
      { upTo: 0, level: 'good', value: '年轻', advice: ['您的血管状态不错，请保持现在的习惯。', '每年至少测量一次血压。'] },
      {
        upTo: 1,
        level: 'average',
        value: '相符',
        advice: ['您的血管与年龄相符。如果您吸烟，戒烟对它最有好处；每周再运动三到五次，每次半小时。'],
      },
      {
        upTo: 3,
        level: 'alert',
        value: '偏老',
        advice: [
          '如果您吸烟，请先戒烟。少放一点盐，每天不超过5克。',
          '高压到了140，请一周内在安静时多测几次，仍然偏高就去看医生；到了180，请当天就医。',
        ],
      },
      {
        upTo: Infinity,
        level: 'poor',
        value: '明显偏老',
        advice: ['戒烟是对血管最有效的保护，任何时候开始都不晚。', '请尽快去医院查一查血压；高压到了180，请当天就医。'],
      },
    ],
  },
  {
    id: 'insulin_resistance',
    title: '血糖代谢测评',
    subtitle: '身体用糖的效率怎么样',
    desc: '腰围、运动和作息会影响身体利用糖分的效率。变化往往在多年以后才能感觉到，提早了解就能提早调整。',
    refs: ['《中国2型糖尿病防治指南（2020年版）》'],
    questions: [
      { id: 'waist', type: 'numeric', question: '您的腰围是多少？', unit: 'cm', range: '[40,200]', limit: 89 },
      several('family', '您的父母或兄弟姐妹中，有人有以下情况吗？', '糖尿病', '高血压', '血脂偏高'),
      howOften('sleepy', '一周里，您有几天午饭后困得难以集中精神？'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '良好', advice: ['保持规律的三餐和运动，每年查一次空腹血糖。'] },
      {
        upTo: 3,
        level: 'average',
        value: '一般',
        advice: ['每年查一次空腹血糖。', '饭后散步十五分钟，能让血糖更平稳。', '用粗粮替换三分之一的主食。'],
      },
      { upTo: Infinity, level: 'alert', value: '需留意', advice: ['建议近期查一次空腹血糖。', '先从减少含糖饮料开始。'] },
    ],
  },
  {
    id: 'osteoposis_1min',
    title: '一分钟骨骼测评',
    subtitle: '骨骼是否需要更多照顾',
    desc: '骨量从中年开始慢慢减少，平时并没有感觉。用一分钟看看，您的骨骼是否需要更多照顾。',
    refs: ['《原发性骨质疏松症诊疗指南（2022）》'],
    questions: [
      yesOrNo('shorter', '和年轻时相比，您矮了3厘米以上吗？'),
      yesOrNo('fracture', '成年以后，您有过轻轻一摔就骨折的经历吗？', 3),
      several('habits', '以下哪些符合您的生活？', '很少晒太阳', '很少吃奶制品或豆制品', '几乎不运动'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '稳固', advice: ['请继续保持：多晒太阳，常喝牛奶，经常走动。'] },
      {
        upTo: 3,
        level: 'alert',
        value: '需留意',
        advice: ['每天晒太阳二十分钟，喝一杯牛奶。', '近期查一次骨密度。轻轻一摔就骨折过的人，请尽快去看医生。'],
      },
      {
        upTo: Infinity,
        level: 'poor',
        value: '需检查',
        advice: ['建议近期查一次骨密度，并把结果带给医生看。', '在家里铺好防滑垫，夜里留一盏灯。'],
      },
    ],
  },
  {
    id: 'gastric_carcinoma',
    title: '胃部健康测评',
    subtitle: '了解您是否需要做胃部检查',
    desc: '胃部的许多问题早期没有症状，及时检查最有意义。这份测评帮助您判断，什么时候该和医生聊一聊。',
    refs: ['《中国早期胃癌筛查流程专家共识意见（草案）》（2017，上海）'],
    questions: [
      yesOrNo('family', '您的父母、兄弟姐妹或子女中，有人得过胃癌吗？', 3),
      yesOrNo('pylori', '您曾查出幽门螺杆菌，而且没有治疗吗？'),
      several('diet', '以下哪些是您常吃的？', '腌制的菜和肉', '很烫的食物', '高度白酒'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '较低', advice: ['饮食规律、少吃腌制食品，就是对胃最好的照顾。'] },
      {
        upTo: 3,
        level: 'alert',
        value: '中等',
        advice: [
          '没查过幽门螺杆菌的人，先做一次呼气试验；查出后还没治疗的，请去看医生。家人得过胃癌的，请和医生商量胃镜。',
          '与家人分餐，使用公筷。',
        ],
      },
      { upTo: Infinity, level: 'poor', value: '较高', advice: ['建议和医生商量，是否需要做一次胃镜。'] },
    ],
  },
  {
    id: 'colon_cancer',
    title: '肠道健康测评',
    subtitle: '三个问题，了解肠道筛查的时机',
    desc: '肠道筛查能在很早的时候发现变化，那时的处理往往很简单。看看它现在是否适合您。',
    refs: ['《中国结直肠癌筛查与早诊早治指南（2020，北京）》'],
    questions: [
      yesOrNo('family', '您的父母、兄弟姐妹或子女中，有人得过结直肠癌吗？', 3),
      severalWorth(4)('signs', '最近三个月，您有过以下情况吗？', '排便习惯明显改变', '大便带血', '体重无故下降'),
      howOften('vegetables', '一周里，您有几天几乎不吃蔬菜？'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '较低', advice: ['每天吃够一斤蔬菜。年满五十岁后，可以考虑做一次肠道筛查。'] },
      {
        upTo: 3,
        level: 'alert',
        value: '中等',
        advice: ['可以先做一次大便隐血检查，它简单，也不痛。家人得过结直肠癌的，请直接和医生商量肠镜。'],
      },
      { upTo: Infinity, level: 'poor', value: '较高', advice: ['建议和医生商量，是否需要做一次肠镜。大便带血时，请不要等待。'] },
    ],
  },
  {
    id: 'tobacco_dependence',
    title: '吸烟习惯测评',
    subtitle: '您离不开烟，还是烟离不开您',
    desc: '了解自己在什么时候最想吸烟，是改变的第一步。',
    refs: ['《中国临床戒烟指南（2015年版）》'],
    questions: [
      {
        id: 'smokes',
        type: 'radio',
        question: '您现在吸烟吗？',
        options: [
          { text: '从不吸烟', end: true },
          { text: '已经戒烟', end: true },
          { text: '吸烟', points: 1 },
        ],
      },
      yesOrNo('morning', '起床后一小时内，您会点第一支烟吗？'),
      yesOrNo('unrest', '半天不吸烟，您会感到烦躁吗？'),
    ],
    grades: [
      { upTo: 0, level: 'good', value: '没有', advice: ['很好，请继续远离烟草，也远离二手烟。'] },
      {
        upTo: 3,
        level: 'alert',
        value: '轻度',
        advice: ['选一个日子开始戒烟，并告诉家人。', '想吸烟时，先喝一杯水，等五分钟。'],
      },
      { upTo: Infinity, level: 'poor', value: '较重', advice: ['戒烟门诊能让成功的机会大得多，可以请医生帮助您。'] },
    ],
  },
  {
    id: 'anxiety',
    title: '放松能力测评',
    subtitle: '最近两周，您放松下来了吗',
    desc: '紧张是身体的正常反应，但它需要有停下来的时候。请按最近两周的感受回答。',
    questions: [
      howOften('thoughts', '一周里，您有几天躺下以后还在想白天的事？'),
      howOften('body', '一周里，您有几天感到肩颈发紧或心跳得快？'),
      howOften('joy', '一周里，您有几天完全没有自己的时间？'),
    ],
    grades: [
      { upTo: 2, level: 'good', value: '轻松', advice: ['您懂得让自己停下来，请保持。'] },
      { upTo: 5, level: 'average', value: '略紧', advice: ['每天留出十分钟，什么也不做，只是慢慢呼吸。'] },
      {
        upTo: Infinity,
        level: 'alert',
        value: '紧绷',
        advice: ['睡前一小时放下手机。', '如果这种感受持续了很久，和信任的人或医生谈一谈，会有帮助。'],
      },
    ],
  },
  {
    id: 'diet_calorie',
    title: '一日饮食测评',
    subtitle: '吃得够不够，好不好',
    desc: '按您平常的一天来回答，不需要称重，也不需要计算。',
    refs: ['《中国居民膳食指南（2022）》'],
    questions: [
      { id: 'water', type: 'numeric', question: '您一天大约喝几杯水？', unit: '杯', range: '[0,30]' },
      several('extras', '以下哪些您几乎每天都吃？', '含糖饮料', '油炸食品', '甜点或饼干'),
      howOften('late', '一周里，您有几天在睡前两小时内吃东西？'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '均衡', advice: ['您吃得很均衡。每周再多吃几种蔬菜，就更好了。'] },
      { upTo: 3, level: 'average', value: '较好', advice: ['把一份零食换成水果，就会更好。'] },
      { upTo: Infinity, level: 'alert', value: '偏多', advice: ['先从饮料开始：用水或淡茶代替甜饮料。', '晚饭早一点，少一点。'] },
    ],
  },
];
