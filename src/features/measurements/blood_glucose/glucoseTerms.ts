const AFTER_MEAL = '请您用餐后后两小时，使用血糖仪记录下血糖值。';

/** The kinds of blood glucose that people measure at home. `termId` is what an entry of a document refers to. */
export const GLUCOSE_TERM = [
  {
    termId: 'lab_tests:Home_BG_BB',
    type: '餐前',
    name: '空腹',
    content: '请您在晨起空腹状态下，使用血糖仪记录下血糖值。',
  },
  { termId: 'lab_tests:Home_BG_AB', type: '餐后', name: '早餐后', content: AFTER_MEAL },
  {
    termId: 'lab_tests:Home_BG_BL',
    type: '餐前',
    name: '午餐前',
    content: '请您在用餐空腹状态下，使用血糖仪记录下血糖值。',
  },
  { termId: 'lab_tests:Home_BG_AL', type: '餐后', name: '午餐后', content: AFTER_MEAL },
  {
    termId: 'lab_tests:Home_BG_BD',
    type: '餐前',
    name: '晚餐前',
    content: '请您在晚餐前空腹状态下，使用血糖仪记录下血糖值(mmol/L)。',
  },
  { termId: 'lab_tests:Home_BG_AD', type: '餐后', name: '晚餐后', content: AFTER_MEAL },
  {
    termId: 'lab_tests:Home_BG_Night',
    type: '夜间',
    name: '夜间',
    content: '请您在夜间空腹状态下，使用血糖仪记录下血糖值。',
  },
  {
    termId: 'lab_tests:Home_BG_BeforeDawn',
    type: '凌晨',
    name: '凌晨',
    content: '请您在凌晨空腹状态下，使用血糖仪记录下血糖值。',
  },
  { termId: 'lab_tests:Home_BG_Random', name: '随机', content: '随机血糖不限测量时间、状态，可随时输入。' },
];

/** What charts and the history show together. `terms` are the ids of the indices, as facts carry them. */
export const CATEGORY_TABS = [
  { category: 'FBG', label: '空腹', terms: ['Home_BG_BB'] },
  { category: 'beforeMeals', label: '餐前血糖', terms: ['Home_BG_BL', 'Home_BG_BD'] },
  { category: 'afterMeals', label: '餐后血糖', terms: ['Home_BG_AB', 'Home_BG_AL', 'Home_BG_AD'] },
  { category: 'random', label: '随机', terms: ['Home_BG_Random'] },
  { category: 'night', label: '夜间', terms: ['Home_BG_Night'] },
  { category: 'beforeDawn', label: '凌晨', terms: ['Home_BG_BeforeDawn'] },
];
