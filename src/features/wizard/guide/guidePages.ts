interface GuideTexts {
  title: string;
  subTitle: string;
  tips?: string;
}

const texts: GuideTexts[] = [
  { title: '构建您的璞曜环系统', subTitle: '璞曜环系统是一套完整的生命质量提升系统' },
  {
    title: '基因，生命的起源',
    subTitle: '基因上0.5%的微小差异，会产生的巨大不同',
    tips: '*该服务由第三方提供，可在光谱页面中查看详情',
  },
  { title: '量化您的健康状态', subTitle: '通过澜栖的软硬件检测服务，让您了解自身状态' },
  { title: '观察您的周围环境', subTitle: '环境天气会对您的健康有所影响' },
  {
    title: '保持每天积极的行为活动',
    subTitle: '您的日常活动会直接影响您的健康状态',
    tips: '*该步骤需要您授权健康数据获取权限',
  },
  { title: '预警您的健康风险', subTitle: '澜栖为您潜在的健康风险预警' },
  { title: '获取更多健康服务', subTitle: '澜栖为您的璞曜环系统赋能' },
];

/** Each page fills the ring of its picture one step further. The first and the last cannot be skipped. */
export const GUIDE_PAGES = texts.map((text, index) => {
  const isFirst = index === 0;
  const isLast = index === texts.length - 1;
  return {
    ...text,
    name: `Guide${index + 1}`,
    next: isLast ? 'Complete' : `Guide${index + 2}`,
    lit: index,
    showSkip: !isFirst && !isLast,
    buttonText: isFirst ? '开始探索' : isLast ? '完成探索' : '继续探索',
  };
});
