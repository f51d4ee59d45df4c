import type { VirtualPhone } from '../../src/platform/browser/virtualPhone';
import { element } from './dom';

const NOTIFICATION_MS = 8000;
/** Once to the other side. */
const SHAKE_MS = 40;

/** The phone in the middle of the page. */
export class Phone {
  isAppClosed = false;
  private readonly frame = document.querySelector('iframe')!;
  private readonly notifications = document.querySelector('.notifications')!;
  private readonly listeners: (() => void)[] = [];

  constructor() {
    this.frame.addEventListener('load', () => this.watchApp());
    this.startApp();
  }

  /** What steers the app; there is none while the app is closed or still loading. */
  get app(): VirtualPhone | undefined {
    return this.frame.contentWindow?.virtualPhone;
  }

  get isAppAway() {
    return this.app?.appState === 'background';
  }

  /** The app's page, if a person sees it. */
  get shownPage() {
    return this.isAppClosed || this.isAppAway ? null : this.frame.contentDocument;
  }

  /** Calls the listener now, and whenever the app opens, closes, is left or returned to. */
  onChange(listener: () => void) {
    this.listeners.push(listener);
    listener();
  }

  startApp() {
    this.frame.contentWindow?.location.replace('/');
  }

  async closeApp() {
    if (!this.app) return;
    const closed = new Promise((resolve) => this.frame.addEventListener('load', resolve, { once: true }));
    this.app.closeApp();
    await closed;
  }

  tapNotification(link: string) {
    this.bringToFront((app) => app.pushes.tapNotification(link));
  }

  /** Another app hands over a file. */
  share(file: File) {
    this.bringToFront((app) => void app.shareManager.share(file));
  }

  /** Puts a code into the field that waits for one, as a phone does. Says whether there is such a field. */
  fillInCode(code: string) {
    const page = this.frame.contentDocument;
    const fields = page?.querySelectorAll<HTMLInputElement>('[autocomplete="sms-otp"], [autocomplete="one-time-code"]');
    const field = Array.from(fields ?? []).at(-1);
    if (!page || !field) return false;
    this.notifications.replaceChildren();
    field.focus();
    field.select();
    return page.execCommand('insertText', false, code);
  }

  notify(title: string, text: string, onPress?: () => void) {
    const notification = element('button', {}, element('strong', {}, title), text);
    notification.onclick = () => {
      notification.remove();
      onPress?.();
    };
    this.notifications.replaceChildren(notification);
    setTimeout(() => notification.remove(), NOTIFICATION_MS);
  }

  /** Starts the app if it is closed. */
  private bringToFront(then: (app: VirtualPhone) => void) {
    if (this.app) {
      this.app.setAppState('active');
      then(this.app);
    } else {
      this.frame.addEventListener('load', () => this.app && then(this.app), { once: true });
      this.startApp();
    }
  }

  private shake(millis: number) {
    const there = [{ translate: '-2px' }, { translate: '2px' }];
    this.frame.closest('.phone')!.animate(there, { duration: SHAKE_MS, iterations: millis / SHAKE_MS });
  }

  private watchApp() {
    const tell = () => this.listeners.forEach((listener) => listener());
    this.isAppClosed = !this.app;
    this.app?.onStateChange(tell);
    if (this.app) {
      this.app.onLinkOpen = (url) => this.notify('打开链接', url, () => void window.open(url));
      this.app.onVibrate = (millis) => this.shake(millis);
    }
    tell();
  }
}
