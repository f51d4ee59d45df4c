import { element } from './dom';
import './page.css';
import { buttons } from './panels/buttons';
import { messages } from './panels/messages';
import { groups } from './panels/world';
import { Phone } from './Phone';
import { keepColored } from './statusBarColor';

const phone = new Phone();
const events = new EventSource('/simulator/events');

document.querySelector('#phone-panels')!.append(buttons(phone), messages(phone, events));

const tabs = document.querySelector('nav')!;
const aside = document.querySelector('#world-panels')!;
const shownGroups = Object.entries(groups).map(([title, panels]) => {
  const shown = panels.map((panel) => panel(phone, events));
  // Opening one closes the others of its group.
  shown.forEach((panel) => (panel.name = title));
  shown[0]!.open = true;
  const group = element('section', { ariaLabel: title }, ...shown);
  const tab = element('button', { onclick: () => showGroup(group) }, title);
  aside.append(group);
  tabs.append(tab);
  return { group, tab };
});

function showGroup(chosen: HTMLElement) {
  for (const { group, tab } of shownGroups) {
    group.hidden = group !== chosen;
    tab.ariaPressed = String(group === chosen);
  }
}
showGroup(shownGroups[0]!.group);

const statusBar = document.querySelector<HTMLElement>('.status-bar')!;
const homeScreen = document.querySelector<HTMLElement>('.home-screen')!;
homeScreen.querySelector('button')!.onclick = () => phone.app?.setAppState('active');
phone.onChange(() => {
  homeScreen.hidden = !phone.isAppAway;
  statusBar.classList.toggle('over-home-screen', phone.isAppClosed || phone.isAppAway);
});

keepColored(statusBar, phone);

function showTime() {
  statusBar.querySelector('time')!.textContent = new Date().toLocaleTimeString('zh-CN', {
    hour: '2-digit',
    minute: '2-digit',
  });
}
showTime();
setInterval(showTime, 1000);

/** The app keeps a phone's measures; in a small window the whole phone is drawn smaller. */
function fitPhone() {
  const main = document.querySelector('main')!;
  const frame = main.querySelector<HTMLElement>('.phone')!;
  const scale = Math.min(1, main.clientHeight / frame.offsetHeight, main.clientWidth / frame.offsetWidth);
  frame.style.scale = String(scale);
}
fitPhone();
addEventListener('resize', fitPhone);
