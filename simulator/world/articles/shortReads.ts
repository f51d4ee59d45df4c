import type { Article } from './Articles';

const READ_AT = Date.UTC(2024, 0, 8) / 1000;

const read = (_id: string, title: string, summary: string, ...paragraphs: string[]): Article => ({
  _id,
  title,
  summary,
  category: 'action',
  tags: [],
  created_time: READ_AT,
  updated_time: READ_AT,
  paragraphs,
});

/** What people read as an action of their calendar. */
export const shortReads = [
  read(
    'causes_of_ca_loss',
    '钙是怎么流失的',
    '三分钟读懂日常小习惯',
    '吃进去的钙不会全部留下。口味太咸时，身体会把多余的盐和一部分钙一起排出去。',
    '久坐不动时，骨骼得不到锻炼，也更难留住钙。每天走一走，就是在帮它。',
    '做菜少放一点盐，饭后散散步，再晒晒太阳：三件小事，从今天开始。',
  ),
  read(
    'chinese_standard_daily_calcium_intake',
    '每天需要多少钙',
    '科普小知识',
    '成年人每天大约需要 800 毫克钙。一杯牛奶大约有 250 毫克。',
    '一杯奶、一块豆腐，加上一大份绿叶菜，就已经完成了一大半。',
  ),
];
