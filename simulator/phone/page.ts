import './page.css';
import { buttons } from './panels/buttons';
import { codes } from './panels/codes';
import { links } from './panels/links';
import { messageWriter } from './panels/messageWriter';
import { messages } from './panels/messages';
import { notifications } from './panels/notifications';
import { photos } from './panels/photos';
import { settings } from './panels/settings';
import { updates } from './panels/updates';
import { weChat } from './panels/weChat';
import { Phone } from './Phone';

const phone = new Phone();
const events = new EventSource('/simulator/events');

// A panel is a function in a file of its own; it stands where its name stands here.
const phonePanels = [buttons, notifications, settings, updates, photos];
const worldPanels = [messages, links, messageWriter, codes, weChat];
document.querySelector('#phone-panels')!.append(...phonePanels.map((panel) => panel(phone)));
document.querySelector('#world-panels')!.append(...worldPanels.map((panel) => panel(phone, events)));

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
