import './page.css';
import { buttons } from './panels/buttons';
import { links } from './panels/links';
import { messages } from './panels/messages';
import { notifications } from './panels/notifications';
import { photos } from './panels/photos';
import { settings } from './panels/settings';
import { sharedFile } from './panels/sharedFile';
import { surroundings } from './panels/surroundings';
import { updates } from './panels/updates';
import * as worldPanels from './panels/world';
import { Phone } from './Phone';

const phone = new Phone();
const events = new EventSource('/simulator/events');

const phonePanels = [buttons, notifications, settings, surroundings, updates, photos, sharedFile];
const panelsAround = [messages, links, ...Object.values(worldPanels)];
document.querySelector('#phone-panels')!.append(...phonePanels.map((panel) => panel(phone)));
document.querySelector('#world-panels')!.append(...panelsAround.map((panel) => panel(phone, events)));

const homeScreen = document.querySelector<HTMLElement>('.home-screen')!;
homeScreen.querySelector('button')!.onclick = () => phone.app?.setAppState('active');
phone.onChange(() => {
  homeScreen.hidden = !phone.isAppAway;
  document.querySelector('.status-bar')!.classList.toggle('over-home-screen', phone.isAppClosed || phone.isAppAway);
});

function showTime() {
  document.querySelector('.status-bar time')!.textContent = new Date().toLocaleTimeString('zh-CN', {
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
