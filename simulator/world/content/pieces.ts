import { clock } from '../../clock';

export interface Article {
  id: string;
  title: string;
  subtitle: string;
  readCount: number;
  /** Unix seconds. */
  publishTime: number;
  paragraphs: string[];
  /** The name of its picture. */
  cover?: string;
}

const daysAgo = (days: number) => clock.unix() - days * 86_400;

export const newestArticles: Article[] = [
  {
    id: 'drink-well',
    title: '每天喝多少水才算够？',
    subtitle: '尿液的颜色会告诉你答案：淡黄色刚刚好，深黄色就该喝水了。',
    readCount: 3628,
    publishTime: daysAgo(1),
    cover: 'droplet',
    paragraphs: [
      '成年人每天大约需要 1500 至 1700 毫升水，天热或运动后还要更多。',
      '不要等口渴了才喝。早晨起床一杯，两餐之间各一杯，睡前少喝一点，夜里就不用频繁起身。',
      '如果检测显示“比重”连续偏高，说明尿液偏浓，不妨先从多喝一杯水开始。',
    ],
  },
  {
    id: 'sleep-well',
    title: '睡得好，第二天的血压也更稳',
    subtitle: '固定的起床时间，比早睡更容易坚持。',
    readCount: 2190,
    publishTime: daysAgo(3),
    cover: 'person-in-bed',
    paragraphs: ['每天在同一时间起床，身体会自己找到入睡的时间。', '睡前一小时放下手机，把灯光调暗，让自己慢下来。'],
  },
  {
    id: 'eat-light',
    title: '少一勺盐，肾脏轻松一点',
    subtitle: '先从少喝汤底做起，每天吃盐不超过 5 克。',
    readCount: 1745,
    publishTime: daysAgo(6),
    cover: 'green-salad',
    paragraphs: ['酱油、咸菜和火腿里都藏着盐。', '用柠檬、葱姜和香草提味，两周后口味就会变淡。'],
  },
  {
    id: 'walk-more',
    title: '饭后走一走，血糖更平稳',
    subtitle: '十分钟就有效果，不必走得很快。',
    readCount: 1204,
    publishTime: daysAgo(9),
    cover: 'woman-walking',
    paragraphs: ['饭后半小时内慢走十分钟，可以让血糖升得更慢。', '膝盖不适的时候，原地踏步也可以。'],
  },
];

export interface Banner {
  id: string;
  title: string;
  content: string;
  paragraphs: string[];
}

export const newestBanners: Banner[] = [
  {
    id: 'family-week',
    title: '家庭健康周',
    content: '和家人一起完成七天检测',
    paragraphs: ['每天早晨测一次，七天后一起看看变化。', '在首页邀请亲友，就能互相看到关注的数据。'],
  },
  {
    id: 'toilet-care',
    title: '设备保养',
    content: '三分钟学会清洁采样口',
    paragraphs: ['每周用清水和软布擦拭采样口一次。', '不要使用含氯的清洁剂。'],
  },
];
