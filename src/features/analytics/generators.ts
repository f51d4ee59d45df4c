import { clock, stopwatch } from '../../ground/clock';
import { phone } from '../../platform/phone';
import type { AnalyticsEvent } from './AnalyticsEvent';

export const secondsNow = () => Math.floor(clock.now() / 1000);

export class AppSetupEventGenerator {
  async event() {
    const { deviceInformation, platformName, scriptUpdates } = phone;
    const content = {
      os: platformName,
      os_ver: deviceInformation.systemVersion,
      app_ver: deviceInformation.appVersion,
      js_label: (await scriptUpdates.runningLabel()) ?? undefined,
    };
    return { type: 'app_setup', content };
  }
}

/** A session lasts while the app is in front, and bears short visits to other apps. */
export class SessionEventGenerator {
  /** The phone runs work in the background for a minute, and the end of a session must fall into it. */
  static readonly SESSION_TIMEOUT = 20_000;

  private session?: { id: string; from: number; to: number };
  /** How long the app has been away, whatever an answer of the server does to the clock meanwhile. */
  private sinceInFront = stopwatch();

  currentSession() {
    return this.session;
  }

  onTimeTicks(isInFront = phone.appLife.state === 'active') {
    const events: AnalyticsEvent[] = [];
    if (this.session && this.sinceInFront() >= SessionEventGenerator.SESSION_TIMEOUT) {
      events.push({ type: 'session_end', session_id: this.session.id, session: this.session });
      this.session = undefined;
    }
    if (!isInFront) return events;
    if (!this.session) events.push({ type: 'session_begin' });
    const now = secondsNow();
    this.sinceInFront = stopwatch();
    this.session = { id: phone.ids.timeBased(), from: now, ...this.session, to: now };
    return events;
  }

  stateToPersist() {
    return { session: this.session };
  }

  /** A restart can be as short as a visit to another app. */
  recoverFromState({ session }: Partial<ReturnType<SessionEventGenerator['stateToPersist']>>, isInFront?: boolean) {
    if (typeof session?.id === 'string') {
      const [away, sinceStart] = [clock.now() - 1000 * session.to, stopwatch()];
      this.sinceInFront = () => away + sinceStart();
      this.session = session;
    }
    return this.onTimeTicks(isInFront);
  }
}

export class PageViewEventGenerator {
  private page?: { name: string; key?: string; from: number };

  onPageStart(name: string, key?: string) {
    this.page = { name, key, from: secondsNow() };
  }

  onPageEnd(key?: string) {
    if (this.page?.key !== key) this.page = undefined;
    return this.end();
  }

  end() {
    const view = this.view();
    this.page = undefined;
    return view;
  }

  /** With the session that the page belongs to: the next run has another. */
  stateToPersist(session_id?: string) {
    const view = this.view();
    return { view: view && { ...view, session_id } };
  }

  /** The page at which the last run ended. */
  recoverFromState({ view }: Partial<ReturnType<PageViewEventGenerator['stateToPersist']>>) {
    return view;
  }

  private view() {
    const now = secondsNow();
    return this.page && { type: 'page_view', at: now, name: this.page.name, from: this.page.from, to: now };
  }
}

export class CustomEventGenerator {
  onEvent(name: string, attributes: object) {
    return { type: 'custom', name, attributes };
  }
}

export class ErrorEventGenerator {
  onJSError(error: unknown) {
    return this.event('js', error);
  }

  onNativeError(error: unknown) {
    return this.event('native', error);
  }

  /** What follows a question mark can be the parameters of an address, with names and tokens in them. */
  private event(kind: string, error: unknown) {
    return { type: 'error', kind, text: String(error).split('?', 1)[0] };
  }
}
