/*
 * Holds the title, colour and words of each recommendation. Both the header options and the page
 * look them up here by the route's id, which keeps their colours equal.
 */
import type { IconName } from '../../../common/components/icons/Icon';
import { colorsDefault } from '../../../common/components/theme';
import { text } from '../../../ground/readers';
import { tableOf } from '../../../ground/tableOf';

interface Recommendation {
  /** That of the screen. */
  title: string;
  color: string;
  /** What else the screen shows. A link can open it without. */
  page?: { icon: IconName; headline: string; text: string; done: string };
}

const recommendations = tableOf<Recommendation>({
  water: {
    title: '饮水提醒',
    color: '#0699D4',
    page: {
      icon: 'RECOMMENDATION_WATER',
      headline: '快拿起水杯补充你的水分',
      text: '检测到你当前身体处在缺水状态，请尽快饮水。每次补充300毫升（普通马克杯容量）最佳。',
      done: '全喝掉了',
    },
  },
  sports: {
    title: '运动提醒',
    color: '#FFA63B',
    page: {
      icon: 'RECOMMENDATION_SPORTS',
      headline: '生命在于运动',
      text: '发现最近一段时间的燃脂率比较低，运动量很不足。立即起身，去做些力所能及的运动吧！',
      done: '运动完了',
    },
  },
  fruits: {
    title: '吃水果提醒',
    color: '#98C349',
    page: {
      icon: 'RECOMMENDATION_FRUIT',
      headline: '每天一苹果，医生远离我',
      text: '发现最近一段时间你的VC摄入量不足。快去吃些新鲜水果，让你的身体更健康吧！',
      done: '吃完了',
    },
  },
});

/**
 * Never gives undefined: an id without an entry gets an empty title, the main colour and no page.
 * Callers can take title and colour at once, but must check page.
 */
export const recommendationOf = (id: unknown): Recommendation =>
  recommendations[text(id) ?? ''] ?? { title: '', color: colorsDefault.main };
