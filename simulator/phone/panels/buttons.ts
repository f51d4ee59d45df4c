import { element } from '../dom';
import type { Phone } from '../Phone';

const icons = {
  back: '<path d="m15 18-6-6 6-6"/>',
  home: '<path d="M3 10.5 12 3l9 7.5V20a1 1 0 0 1-1 1h-5v-6H9v6H4a1 1 0 0 1-1-1z"/>',
  start: '<path d="M21 12a9 9 0 1 1-2.6-6.4L21 8"/><path d="M21 3v5h-5"/>',
};

/** What a hand does with the phone, besides touching its screen. */
export function buttons(phone: Phone) {
  const back = button('back', () => phone.app?.pressBack());
  const home = button('home', () => phone.app?.setAppState(phone.isAppAway ? 'active' : 'background'));
  const start = button('start', () => phone.startApp());

  phone.onChange(() => {
    show(back, '返回', Boolean(phone.app) && !phone.isAppAway);
    show(home, phone.isAppAway ? '回到应用' : '离开应用', Boolean(phone.app));
    show(start, phone.isAppClosed ? '打开应用' : '重新启动');
  });
  return element('section', { className: 'panel phone-buttons' }, element('div', { className: 'buttons' }, back, home, start));
}

function button(icon: keyof typeof icons, onclick: () => void) {
  return element('button', { onclick, innerHTML: `<svg class="icon" viewBox="0 0 24 24">${icons[icon]}</svg><span></span>` });
}

function show(shown: HTMLButtonElement, label: string, isEnabled = true) {
  shown.querySelector('span')!.textContent = label;
  shown.disabled = !isEnabled;
}
