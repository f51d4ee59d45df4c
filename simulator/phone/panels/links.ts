import { accountField } from '../accountField';
import { element, panel } from '../dom';
import { navigationLink } from '../navigationLink';
import type { Phone } from '../Phone';

const RECENT_KEY = 'recentLinks';
const MAX_RECENT = 5;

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
  return panel('打开任意页面', form, recent);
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
