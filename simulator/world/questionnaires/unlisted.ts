import type { Question, Questionnaire } from './grade';
import { howOften, several, yesOrNo } from './questionKinds';

/** The questionnaires to which only features send people. */
export const unlisted: Questionnaire[] = [
  {
    id: 'sick_rank',
    title: '健康排名',
    subtitle: '在同龄人中，您的健康处在什么位置',
    desc: '回答几个关于长期健康状况的问题，就能知道您的健康状态优于多少同龄人。',
    questions: [
      several('diseases', '医生曾说您有以下疾病吗？', '高血压', '糖尿病', '心脏病', '慢性肾脏病'),
      howOften('tired', '最近一个月，您每周有几天感到没有力气？'),
      yesOrNo('stairs', '一口气走上三楼，您需要停下来休息吗？'),
    ],
    grades: [
      {
        upTo: 1,
        level: 'good',
        value: '靠前',
        advice: ['您的健康状态优于大多数同龄人。有慢性病的人，请继续按医生的建议复查和用药。'],
      },
      {
        upTo: 4,
        level: 'average',
        value: '居中',
        advice: ['有心脏病，或上楼要停下来休息的人，请先去看医生。其他人可以每天多走几百步，再慢慢增加。'],
      },
      { upTo: Infinity, level: 'alert', value: '靠后', advice: ['请按医生的建议复查和用药。一次改变一个习惯就够了。'] },
    ],
    resultFor: (points) => `${Math.max(85 - 9 * points, 5)}%`,
  },
  {
    id: 'urinary_habits',
    title: '定制旅程',
    subtitle: '让旅程适合您的生活',
    desc: '几个关于喝水和如厕的问题，帮助我们安排适合您的行动。',
    questions: [
      howOften('thirst', '一周里，您有几天到了口渴才想起喝水？'),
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
    questions: [
      {
        id: 'often',
        type: 'radio',
        question: '您现在多久做一次尿液检测？',
        options: [{ text: '每天' }, { text: '每周两三次' }, { text: '每周一次或更少' }],
      },
      {
        id: 'focus',
        type: 'multi_choice',
        question: '您特别关注哪些方面？',
        options: [{ text: '肾脏' }, { text: '血糖' }, { text: '饮水' }, { text: '以上都没有', sole: true }],
      },
    ],
    grades: [
      {
        upTo: Infinity,
        level: 'good',
        value: '每四天一次',
        advice: ['接下来的检测已经排进日历。早晨第一次如厕时检测，结果最容易比较。'],
      },
    ],
  },
  {
    id: 'test_plan',
    title: '定制检测计划',
    subtitle: '多久检测一次，由您的生活决定',
    desc: '几个关于日常习惯的问题，帮助我们安排适合您的检测。',
    questions: [
      howOften('thirst', '一周里，您有几天到了口渴才想起喝水？'),
      yesOrNo('diseases', '您的家人有肾脏疾病或糖尿病吗？'),
    ],
    grades: [{ upTo: Infinity, level: 'good', value: '每四天一次', advice: ['早晨第一次如厕时检测，结果最容易比较。'] }],
  },
  {
    id: 'emotion_diary',
    title: '心情小记',
    subtitle: '花一分钟看看今天的自己',
    desc: '每天记一笔，过一阵子就能看出，什么让您轻松，什么让您疲惫。',
    questions: [
      {
        id: 'mood',
        type: 'radio',
        question: '今天的心情怎么样？',
        options: [{ text: '很好' }, { text: '平静' }, { text: '有些低落', points: 1 }, { text: '很难过', points: 2 }],
      },
      several('reasons', '今天有什么让您不太轻松？', '工作或家务', '睡眠', '身体不适'),
    ],
    grades: [
      { upTo: 1, level: 'good', value: '晴', advice: ['把今天让您高兴的一件小事告诉家人。'] },
      {
        upTo: Infinity,
        level: 'average',
        value: '多云',
        advice: ['今晚早一点休息。难过持续两周以上时，请和医生谈一谈。如果想到伤害自己，请马上告诉家人，或拨打 12356。'],
      },
    ],
  },
];

/** What the report of a stress test asks its reader. */
export const officeHabits: Question[] = [
  howOften('overtime', '最近两周，您每周有几天加班到晚上九点以后？'),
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
