import { accountField } from '../accountField';
import { element, panel } from '../dom';
import { journeyActions } from '../journeyActions';
import { monitoringReport } from '../monitoringReport';
import { navigationLink } from '../navigationLink';
import type { Phone } from '../Phone';

const RECENT_KEY = 'recentLinks';
const MAX_RECENT = 5;

const journeyAction = (route: keyof typeof journeyActions) =>
  navigationLink({ route, params: JSON.stringify(journeyActions[route]) });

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

/** Links that nobody types by hand, or that lead where no screen does. */
const examples = {
  用智能秤测量: () => navigationLink({ route: 'ThirdPartyDeviceTest', params: '{"deviceType":"ic_fat_scale"}' }),
  检测首页: () => navigationLink({ route: 'ToiletUrinalysisHome' }),
  按芯片检测: () => navigationLink({ route: 'ToiletUrinalysisTrigger' }),
  健康百科: () => navigationLink({ route: 'HealthPedia' }),
  澜栖商城: () => navigationLink({ route: 'JovuMall', params: JSON.stringify({ uri: `${location.origin}/sites/shop` }) }),
  连续监测周报: () => navigationLink({ route: 'HealthMonitor', params: JSON.stringify({ monitorData: monitoringReport() }) }),
  即刻行动: () => navigationLink({ route: 'InstantAction' }),
  饮水提醒: () => navigationLink({ route: 'Action', params: '{"id":"water"}' }),
  '指数：水分': () => navigationLink({ route: 'IndicatorDetail', params: JSON.stringify({ indicator: hydration }) }),
  私人病历: () => navigationLink({ route: 'HealthDocList' }),
  '旅程行动：读文章': () => journeyAction('ShortScienceAction'),
  '旅程行动：记心情': () => journeyAction('ChoiceJourneyAction'),
  '旅程行动：看建议': () => journeyAction('ContentAction'),
};

/** Opens any screen of the app, as a tap on a notification does. */
export function links(phone: Phone, events: EventSource) {
  const screens = element('datalist', { id: 'screens' });
  const route = element('input', { placeholder: 'PlantGame' });
  route.setAttribute('list', screens.id);
  const params = element('textarea', { placeholder: '{"id": "1"}', rows: 2 });
  const account = accountField(events, '当前账号');
  const link = element('textarea', { rows: 3, required: true, spellcheck: false });
  const recent = element('ul', { className: 'messages' });

  const form = element(
    'form',
    { className: 'links' },
    element('label', {}, '页面', route, screens),
    element('label', { className: 'wide' }, '参数（JSON）', params),
    element('label', {}, '账号', account),
    element('label', { className: 'wide' }, '链接', link),
    element(
      'div',
      { className: 'buttons' },
      element('button', {}, '打开'),
      element('button', { value: 'closed' }, '关闭应用，再点通知'),
    ),
  );

  const compose = () => {
    link.value = navigationLink({ route: route.value.trim(), params: params.value.trim(), uid: account.value });
    params.classList.toggle('wrong', !isRecord(params.value));
  };
  route.oninput = params.oninput = account.onchange = compose;

  /** The app names its screens once somebody is signed in. */
  const offerScreens = () => {
    const names = phone.app?.pushes.screens ?? [];
    if (names.length !== screens.childElementCount) {
      screens.replaceChildren(...names.toSorted().map((value) => element('option', { value })));
    }
  };

  form.onpointerenter = offerScreens;
  form.addEventListener('focusin', offerScreens);

  form.onsubmit = (event) => {
    event.preventDefault();
    const text = link.value.trim();
    remember(text);
    showRecent();
    const open = () => phone.tapNotification(text);
    if ((event.submitter as HTMLButtonElement | null)?.value !== 'closed') return open();
    void phone.closeApp().then(() => phone.notify('澜栖', '点按这条通知，重新打开应用', open));
  };

  function showRecent() {
    recent.replaceChildren(
      ...recentLinks().map((text) =>
        element('li', {}, element('button', { onclick: () => phone.tapNotification(text) }, readable(text))),
      ),
    );
  }
  showRecent();
  const ready = Object.entries(examples).map(([name, write]) =>
    element('li', {}, element('button', { onclick: () => phone.tapNotification(write()) }, name)),
  );
  return panel('打开链接', form, element('ul', { className: 'messages' }, ...ready), recent);
}

const recentLinks = () => JSON.parse(localStorage.getItem(RECENT_KEY) ?? '[]') as string[];

const remember = (link: string) =>
  localStorage.setItem(RECENT_KEY, JSON.stringify([...new Set([link, ...recentLinks()])].slice(0, MAX_RECENT)));

function readable(link: string) {
  try {
    return decodeURIComponent(link.replace('kyvapp://app/navigation?route=', '').replace('&route_params=', ' '));
  } catch {
    return link;
  }
}

function isRecord(json: string) {
  try {
    return !json.trim() || JSON.parse(json) instanceof Object;
  } catch {
    return false;
  }
}
