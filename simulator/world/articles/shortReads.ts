import type { Article } from './Articles';

const READ_AT = Date.UTC(2024, 0, 8) / 1000;

const read = (_id: string, title: string, summary: string, cover: Article['cover'], ...paragraphs: string[]): Article => ({
  _id,
  title,
  summary,
  category: 'action',
  tags: [],
  created_time: READ_AT,
  updated_time: READ_AT,
  cover,
  paragraphs,
});

/** What people read as an action of their calendar. */
export const shortReads = [
  read(
    'causes_of_ca_loss',
    '钙是怎么流失的',
    '三分钟读懂日常小习惯',
    'bone',
    '骨骼看起来一动不动，其实每天都在更新：旧的部分被拆掉，新的部分补上来。补得上，骨头就结实；补不上，它就慢慢变松。',
    '吃进去的钙不会全部留下。口味太咸时，身体会把多余的盐和一部分钙一起排出去。一天的盐，不超过一啤酒瓶盖就好。',
    '久坐不动时，骨骼得不到锻炼，也更难留住钙。走路、爬楼梯、提一袋菜回家，都是在告诉骨头：这里还需要你。',
    '钙要靠维生素 D 才能被吸收，而它大多来自阳光。每天露出手臂，在温和的阳光下走二十分钟，就已经帮了大忙。',
    '做菜少放一点盐，饭后散散步，再晒晒太阳：三件小事，从今天开始。',
  ),
  read(
    'chinese_standard_daily_calcium_intake',
    '每天需要多少钙',
    '科普小知识',
    'glass-of-milk',
    '成年人每天大约需要 800 毫克钙。一杯牛奶大约有 250 毫克。',
    '一杯奶、一块豆腐，加上一大份绿叶菜，就已经完成了一大半。',
  ),
  read(
    'important_drink_water',
    '为什么要好好喝水',
    '口渴之前，身体已经在等了',
    'water-wave',
    '水把养分送到全身，也把不需要的东西带走。喝得太少时，尿液变浓变黄，人容易累，也容易头疼。',
    '等到口渴再喝，身体已经缺水一会儿了。年纪越大，口渴的感觉来得越晚，所以更适合按时间喝，而不是等感觉。',
    '试试这样分：起床一杯，三餐之间各一杯，下午再来一杯。每次小半杯到一杯，慢慢喝，不用一口气喝完。',
    '想知道喝够了没有，看看尿液的颜色：像淡柠檬水，就正好。如果医生嘱咐过要限制饮水，请按医生说的来。',
  ),
  read(
    'reason_of_regular_test',
    '为什么要定期检测',
    '一次看状态，多次看变化',
    'calendar',
    '昨晚吃了什么、睡得好不好、喝了多少水，都会写在今天的尿液里。所以一次结果偏高或偏低，往往只说明了昨天。',
    '隔几天测一次，把结果连成一条线，才看得出身体真正的样子：是偶尔的起伏，还是慢慢走向一边。',
    '尽量在同样的时间检测，早晨起床后的第一次最合适。这样前后两次才好比较。',
    '如果同一项连续几次都不在范围内，先别着急，把报告带给医生看看。越早发现，办法越多。',
  ),
];
