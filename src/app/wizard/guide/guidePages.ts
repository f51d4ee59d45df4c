/**
 * Holds the texts and the order of the guide's pages as plain data. Each record names its
 * successor, so the path runs from Guide1 to Guide7 and ends with "Complete", a name that no page
 * bears, while lit grows by one a page from 0 to 6.
 */
interface GuidePageRecord {
  name: string;
  title: string;
  subTitle: string;
  tips?: string;
  buttonText: string;
  /** How far the ring of its picture is filled. */
  lit: number;
  showSkip: boolean;
  next: string;
}

/**
 * The tuple type promises at least one page, so the first can be read without a check for
 * undefined. A new page needs its predecessor's next changed too.
 */
export const GUIDE_PAGES: [GuidePageRecord, ...GuidePageRecord[]] = [
  {
    name: 'Guide1',
    title: '构建您的璞曜环系统',
    subTitle: '璞曜环系统是一套完整的生命质量提升系统',
    buttonText: '开始探索',
    lit: 0,
    showSkip: false,
    next: 'Guide2',
  },
  {
    name: 'Guide2',
    title: '基因，生命的起源',
    subTitle: '基因上0.5%的微小差异，会产生的巨大不同',
    tips: '*该服务由第三方提供，可在光谱页面中查看详情',
    buttonText: '继续探索',
    lit: 1,
    showSkip: true,
    next: 'Guide3',
  },
  {
    name: 'Guide3',
    title: '量化您的健康状态',
    subTitle: '通过澜栖的软硬件检测服务，让您了解自身状态',
    buttonText: '继续探索',
    lit: 2,
    showSkip: true,
    next: 'Guide4',
  },
  {
    name: 'Guide4',
    title: '观察您的周围环境',
    subTitle: '环境天气会对您的健康有所影响',
    buttonText: '继续探索',
    lit: 3,
    showSkip: true,
    next: 'Guide5',
  },
  {
    name: 'Guide5',
    title: '保持每天积极的行为活动',
    subTitle: '您的日常活动会直接影响您的健康状态',
    tips: '*该步骤需要您授权健康数据获取权限',
    buttonText: '继续探索',
    lit: 4,
    showSkip: true,
    next: 'Guide6',
  },
  {
    name: 'Guide6',
    title: '预警您的健康风险',
    subTitle: '澜栖为您潜在的健康风险预警',
    buttonText: '继续探索',
    lit: 5,
    showSkip: true,
    next: 'Guide7',
  },
  {
    name: 'Guide7',
    title: '获取更多健康服务',
    subTitle: '澜栖为您的璞曜环系统赋能',
    buttonText: '完成探索',
    lit: 6,
    showSkip: false,
    next: 'Complete',
  },
];
