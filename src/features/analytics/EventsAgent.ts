import { autorun } from 'mobx';

import type { AppSpace } from '../../app/AppSpace';
import { Latch } from '../../ground/async/Latch';
import { RepeatingTask } from '../../ground/async/RepeatingTask';
import { sleep } from '../../ground/async/time';
import { stopwatch } from '../../ground/clock';
import { CONFIG } from '../../ground/requests/config';
import { loadPart } from '../../platform/loadPart';
import { phone } from '../../platform/phone';
import type { AnalyticsEvent } from './AnalyticsEvent';
import type { EventsChannel } from './EventsChannel';
import {
  AppSetupEventGenerator,
  CustomEventGenerator,
  ErrorEventGenerator,
  PageViewEventGenerator,
  secondsNow,
  SessionEventGenerator,
} from './generators';

const AGENT_KEY = '__EventsAgent';
const GENERATOR_PERSIST_KEY_PREFIX = '__EventsGenerator';
/** By then the first screens show. */
const START_DELAY_MS = 2000;
const PERSIST_MS = 5000;
const BACKGROUND_WORKS = 'EventsAgentBackgroundWorks';
const BACKGROUND_MS = 60_000;

type Events = AnalyticsEvent | AnalyticsEvent[] | undefined;

/** Records how the app is used and what fails. Until the person has agreed, it keeps nothing and sends nothing. */
export class _EventsAgent {
  /** Null while nobody is signed in. */
  private uid?: string | null;
  /** What all events say about the app. */
  private setup = {};
  private channel?: EventsChannel;
  private started?: Promise<void>;
  private readonly agreed = new Latch();
  private readonly tasks = [
    new RepeatingTask(async () => this.tick(), { repeatMillis: 1000 }),
    new RepeatingTask(() => this.persist(), { repeatMillis: PERSIST_MS }),
  ];
  private readonly sessions = new SessionEventGenerator();
  private readonly pages = new PageViewEventGenerator();
  private readonly custom = new CustomEventGenerator();
  private readonly errors = new ErrorEventGenerator();

  /** Never fails: the app works without events, too. */
  async intialize() {
    this.started ??= this.start();
    this.agreed.free();
    await this.started.catch((error: unknown) => console.error('Usage events cannot be kept', error));
  }

  /** Can be asked before `intialize`. Fails when events cannot be kept. */
  async waitForReady() {
    await this.agreed.waitForFree();
    await this.started;
  }

  shutdown() {
    this.tasks.forEach((task) => task.stop());
  }

  observeAppSpace(appSpace: AppSpace) {
    autorun(() => {
      const uid = appSpace.userSpace?.uid ?? null;
      const isNew = uid !== (this.uid ?? null);
      // The screens leave with their account, and do not tell that the last one has closed.
      if (isNew) this.dispatch(this.pages.end());
      this.uid = uid;
      if (!isNew) return;
      this.keepPage();
      write(AGENT_KEY, { uid }).catch((error: unknown) => console.warn('Cannot keep the uid of events', error));
    });
  }

  /** Nothing in it may say who somebody is, or how they are. Pages, sessions and starts are followed without a call. */
  onEvent(name: string, attributes: object = {}) {
    phone.outsideAnalytics.onEvent(name);
    this.dispatch(this.custom.onEvent(name, attributes));
  }

  onJSError(error: unknown) {
    this.dispatch(this.errors.onJSError(error));
  }

  onNativeError(error: unknown) {
    this.dispatch(this.errors.onNativeError(error));
  }

  onPageStart(name: string, key?: string) {
    phone.outsideAnalytics.onPageStart(name);
    this.pages.onPageStart(name, key);
    this.keepPage();
  }

  onPageEnd(name: string, key?: string) {
    phone.outsideAnalytics.onPageEnd(name);
    this.dispatch(this.pages.onPageEnd(key));
  }

  /** While the app is away: sends what waits, and lets the session end. */
  async startBackgroundWorks() {
    // The phone would stay awake for somebody who has not agreed.
    if (!this.started) return;
    await this.waitForReady();
    const channel = this.channel!;
    const sinceAway = stopwatch();
    await channel.tryFlushEvents();
    do {
      this.tick();
      await sleep(1000);
    } while (sinceAway() < 1.5 * SessionEventGenerator.SESSION_TIMEOUT && phone.appLife.state !== 'active');
    await this.persist();
    await channel.tryFlushEvents();
  }

  private async start() {
    if (this.uid === undefined) this.uid = (await read<{ uid?: string }>(AGENT_KEY)).uid;
    // Before events can be kept, somebody else can have signed in, and the person can leave again.
    const lastPage = this.sign(this.pages.recoverFromState(await read(keyOf('PageViewEventGenerator'))));
    const isInFront = phone.appLife.state === 'active';
    await sleep(START_DELAY_MS);
    const { EventsChannel } = await loadPart(() => import('./EventsChannel'));
    const channel = new EventsChannel({ ...CONFIG.events_agent.channels.normal, name: 'normal' });
    await channel.waitForReady();
    this.channel = channel;

    const session = this.sessions.recoverFromState(await read(keyOf('SessionEventGenerator')), isInFront);
    const setup = await new AppSetupEventGenerator().event();
    this.setup = setup.content;
    this.store([...this.sign(setup), ...this.sign(session), ...lastPage]);

    this.tasks.forEach((task) => task.start());
  }

  private tick() {
    this.dispatch(this.sessions.onTimeTicks());
  }

  /** At once, since the app can end at any moment. What was kept before has been told by then. */
  private keepPage() {
    this.started?.then(() => this.persist()).catch((error: unknown) => console.warn('Cannot keep the page', error));
  }

  private async persist() {
    await write(keyOf('SessionEventGenerator'), this.sessions.stateToPersist());
    await write(keyOf('PageViewEventGenerator'), this.pages.stateToPersist(this.sessions.currentSession()?.id));
  }

  /** What comes during the start waits for its end, and is dropped if it fails. */
  private dispatch(events: Events) {
    const signed = this.sign(events);
    this.started?.then(
      () => this.store(signed),
      () => {},
    );
  }

  private sign(events: Events) {
    return [events ?? []].flat().map((event) => ({ at: secondsNow(), ...event, user: this.uid ?? undefined }));
  }

  private store(events: AnalyticsEvent[]) {
    for (const event of events) {
      // The end of a session, and its last page, are often told once the next one has begun.
      const completed = { session_id: this.sessions.currentSession()?.id, ...event, ...this.setup };
      this.channel!.onEvent(completed).catch((error: unknown) => console.warn('A usage event is lost', error));
    }
  }
}

export const EventsAgent = new _EventsAgent();

/** Whenever the person leaves the app, the phone lets it finish what it has to say. */
export function registerEventsAgentHeadlessTaskForAndroid() {
  const { appLife, backgroundWork } = phone;
  backgroundWork.register(BACKGROUND_WORKS, () =>
    EventsAgent.startBackgroundWorks().catch((error: unknown) => console.error('The work in the background failed', error)),
  );
  appLife.onStateChange((state) => state === 'background' && backgroundWork.run(BACKGROUND_WORKS, BACKGROUND_MS));
}

const keyOf = (generator: string) => `${GENERATOR_PERSIST_KEY_PREFIX}/${generator}`;

const write = (key: string, state: object) => phone.keyValueStorage.set(key, JSON.stringify(state));

async function read<State extends object>(key: string): Promise<Partial<State>> {
  try {
    return Object(JSON.parse((await phone.keyValueStorage.get(key)) ?? '{}'));
  } catch {
    return {};
  }
}
