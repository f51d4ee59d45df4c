import type { Question, Questionnaire } from './grade';

const yesOrNo = (id: string, question: string, points = 2): Question => ({
  id,
  type: 'radio',
  question,
  options: [{ text: '是', points }, { text: '否' }],
});

const howOften = (id: string, question: string): Question => ({
  id,
  type: 'radio',
  question,
  options: [
    { text: '几乎没有' },
    { text: '每周一两天', points: 1 },
    { text: '一半以上的日子', points: 2 },
    { text: '几乎每天', points: 3 },
  ],
});

const several = (id: string, question: string, ...texts: string[]): Question => ({
  id,
  type: 'multi_choice',
  question,
  options: [...texts.map((text) => ({ text, points: 1 })), { text: '以上都没有', sole: true }],
});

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
      { upTo: 1, level: 'average', value: '相符', advice: ['您的血管与年龄相符。每周运动三到五次，每次半小时，对它最有好处。'] },
      {
        upTo: 3,
        level: 'alert',
        value: '偏老',
        advice: ['少放一点盐，每天不超过5克。', '一周内在安静时多测几次血压；如果仍然偏高，请带上记录咨询医生。'],
      },
      {
        upTo: Infinity,
        level: 'poor',
        value: '较老',
        advice: ['戒烟是对血管最有效的保护，任何时候开始都不晚。', '请在近期请医生看一看您的血压。'],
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
      howOften('sleepy', '午饭以后，您多久会困得难以集中精神？'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '良好', advice: ['保持规律的三餐和运动，每年查一次空腹血糖。'] },
      { upTo: 3, level: 'average', value: '一般', advice: ['饭后散步十五分钟，能让血糖更平稳。', '用粗粮替换三分之一的主食。'] },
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
        advice: ['每天晒太阳二十分钟，喝一杯牛奶。', '下次体检时，可以加查一次骨密度。'],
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
      { upTo: 3, level: 'alert', value: '中等', advice: ['可以先做一次碳13或碳14呼气试验。', '与家人分餐，使用公筷。'] },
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
      several('signs', '最近三个月，您有过以下情况吗？', '排便习惯明显改变', '大便带血', '体重无故下降'),
      howOften('vegetables', '您有多少日子几乎不吃蔬菜？'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '较低', advice: ['每天吃够一斤蔬菜。年满五十岁后，可以考虑做一次肠道筛查。'] },
      { upTo: 3, level: 'alert', value: '中等', advice: ['可以先做一次大便隐血检查，它简单，也不痛。'] },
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
      howOften('thoughts', '躺下以后，您有多少日子仍在想白天的事？'),
      howOften('body', '您有多少日子感到肩颈发紧或心跳得快？'),
      howOften('joy', '您有多少日子没有一刻属于自己的时间？'),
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
      howOften('late', '您有多少日子在睡前两小时内吃东西？'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '均衡', advice: ['您吃得很均衡。也可以试试每周多吃几种蔬菜。'] },
      { upTo: 3, level: 'average', value: '较好', advice: ['把一份零食换成水果，就会更好。'] },
      { upTo: Infinity, level: 'alert', value: '偏多', advice: ['先从饮料开始：用水或淡茶代替甜饮料。', '晚饭早一点，少一点。'] },
    ],
  },
  {
    id: 'sick_rank',
    title: '健康排名',
    subtitle: '在同龄人中，您的健康处在什么位置',
    desc: '回答几个关于长期健康状况的问题，就能知道您的健康状态优于多少同龄人。',
    isUnlisted: true,
    questions: [
      several('diseases', '医生曾说您有以下疾病吗？', '高血压', '糖尿病', '心脏病', '慢性肾脏病'),
      howOften('tired', '最近一个月，您有多少日子感到没有力气？'),
      yesOrNo('stairs', '一口气走上三楼，您需要停下来休息吗？'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '靠前', advice: ['您比大多数同龄人更健康，请保持现在的生活。'] },
      { upTo: 4, level: 'average', value: '居中', advice: ['每天多走两千步，是提升排名最简单的办法。'] },
      { upTo: Infinity, level: 'alert', value: '靠后', advice: ['请按医生的建议复查和用药。一次改变一个习惯就够了。'] },
    ],
    resultFor: (points) => `${Math.max(85 - 9 * points, 5)}%`,
  },
  {
    id: 'urinary_habits',
    title: '定制旅程',
    subtitle: '让旅程适合您的生活',
    desc: '几个关于喝水和如厕的问题，帮助我们安排适合您的行动。',
    isUnlisted: true,
    questions: [
      howOften('thirst', '您有多少日子到了口渴才想起喝水？'),
      yesOrNo('holding', '您常常因为忙而憋尿吗？'),
      several('drinks', '您平常喝什么？', '白水', '茶', '咖啡', '甜饮料'),
    ],
    grades: [
      { upTo: 3, level: 'good', value: '轻松版', advice: ['您已经有不少好习惯，旅程会帮您保持下去。'] },
      { upTo: Infinity, level: 'average', value: '标准版', advice: ['从每天早晨的一杯水开始。'] },
    ],
  },
  {
    id: 'urine_frequency',
    title: '检测频率',
    subtitle: '为您安排合适的尿液检测',
    desc: '每个人需要的检测次数不同。告诉我们您的情况，就能得到适合您的安排。',
    isUnlisted: true,
    questions: [
      {
        id: 'often',
        type: 'radio',
        question: '您希望多久做一次尿液检测？',
        options: [{ text: '每天' }, { text: '每周两三次', points: 1 }, { text: '每周一次', points: 2 }],
      },
      several('focus', '您特别关注哪些方面？', '肾脏', '血糖', '饮水'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '每天一次', advice: ['早晨第一次如厕时检测，结果最容易比较。'] },
      { upTo: Infinity, level: 'good', value: '每周三次', advice: ['周一、周三和周五早晨检测，就能看清变化。'] },
    ],
  },
];

/** What the report of a stress test asks its reader. */
export const officeHabits: Question[] = [
  howOften('overtime', '最近两周，您有多少日子加班到晚上九点以后？'),
  yesOrNo('breaks', '工作时，您每小时会站起来活动一下吗？', 0),
  { id: 'sleep', type: 'numeric', question: '您每晚大约睡几个小时？', unit: '小时', range: '(0,24)' },
];

/** What the server still wants to know before it can tell of risks. */
export const healthForm = {
  type: 'questionnaire',
  name: '补充健康信息',
  controls: [
    {
      id: 'exercise',
      type: 'Select',
      name: '最近两周，您有没有专门去运动？',
      options: [
        { id: 'yes', value: '有' },
        { id: 'no', value: '没有' },
      ],
    },
    {
      id: 'kind',
      type: 'Select',
      name: '您最常做哪种运动？',
      options: [
        { id: 'walk', value: '散步或快走' },
        { id: 'ball', value: '球类' },
        { id: 'other', value: '其他' },
      ],
      conditions: [{ id: 'exercise', expect_value: 'yes' }],
    },
    { id: 'weight', type: 'NumInput', name: '您现在的体重是多少？' },
  ],
};
