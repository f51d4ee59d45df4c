import { element, hint, panel } from '../dom';
import { journeyActions } from '../journeyActions';
import { monitoringReport } from '../monitoringReport';
import { navigationLink } from '../navigationLink';
import type { Phone } from '../Phone';

const hydration = {
  id: 'hydration',
  iconName: 'WATER',
  content: {
    name: '水分',
    explain: '身体里的水够不够用。',
    grade: 3,
    point: 72,
    state: '水分充足',
    suggestion: '保持每天八杯水，天热时再多喝一杯。',
    history: [58, 64, 61, 70, 72].map((point) => ({ point })),
  },
};

const to = (route: string, params?: object) => navigationLink({ route, params: params && JSON.stringify(params) });
const toAction = (route: keyof typeof journeyActions) => to(route, journeyActions[route]);

/** By topic and name. */
const linksOfToday = () => ({
  旅程: {
    加入旅程: to('JourneyCenter'),
    旅程首页: to('JourneyHome'),
    行动计划: to('CalendarPlan'),
    一周行动: to('WeekScreen'),
    读一篇文章: toAction('ShortScienceAction'),
    记今天的心情: toAction('ChoiceJourneyAction'),
    看健康建议: toAction('ContentAction'),
  },
  检测: {
    定制检测计划: to('UrinePlanQuestionaryEnter'),
    本周检测计划: to('UrinePlan'),
    按项目检测: to('ToiletUrinalysisHome'),
    按芯片检测: to('ToiletUrinalysisTrigger'),
    用智能秤测量: to('ThirdPartyDeviceTest', { deviceType: 'ic_fat_scale' }),
  },
  健康: {
    健康档案: to('UserHealthInfo'),
    健康数据: to('HealthDataHome'),
    私人病历: to('HealthDocList'),
    连续监测周报: to('HealthMonitor', { monitorData: monitoringReport() }),
    水分指数: to('IndicatorDetail', { indicator: hydration }),
    即刻行动: to('InstantAction'),
    饮水提醒: to('Action', { id: 'water' }),
  },
  生活: {
    心情引导: to('TalvenuGuide'),
    菜园: to('PlantGame'),
    优惠券: to('Coupons'),
    健康百科: to('HealthPedia'),
    澜栖商城: to('JovuMall', { uri: `${location.origin}/sites/shop` }),
  },
});

/** The server's notifications, for the screens that little or nothing in the app leads to. */
export function pushes(phone: Phone) {
  const button = ([name, link]: [string, string]) => element('button', { onclick: () => phone.tapNotification(link) }, name);
  const topics = Object.entries(linksOfToday()).flatMap(([topic, links]) => [
    element('h2', {}, topic),
    element('div', { className: 'buttons pairs' }, ...Object.entries(links).map(button)),
  ]);
  return panel('澜栖发来的通知', hint('这些页面要从通知进入。登录后点一条，应用就会打开它。'), ...topics);
}
