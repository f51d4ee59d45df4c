import { mkdtempSync, rmSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import type { NavigationContainerRef, ParamListBase } from '@react-navigation/native';
import { expect, onTestFinished } from 'vitest';

import { startSimulator, type Simulator } from '../../simulator/startSimulator';
import { DEMO } from '../../simulator/world/addDemoAccount';
import { AndroidPhone, type Storage } from './phone/AndroidPhone';
import { FRAME_MS } from './phone/Engine';
import type { Fiber, View } from './phone/View';
import { androidScript } from './script';

/** Of the phone's time: enough for a screen to slide in, and for what it begins with a delay. */
const SETTLE_MS = 1000;
const PATIENCE_MS = 15_000;
const ERROR_SCREEN = /^(页面|应用)出错了$/;

type Navigation = NavigationContainerRef<ParamListBase>;

/** The Android app with a server of its own, started as on most days: the demo account has signed in before. */
export async function openSignedIn() {
  const server = await startSimulator();
  const app = new AndroidApp(server, {
    values: new Map(),
    secrets: new Map(),
    directory: mkdtempSync(join(tmpdir(), 'android-')),
  });
  // The script's promises are Node's, so this is where those end up that nobody has caught.
  process.on('unhandledRejection', app.report);
  onTestFinished(async () => {
    app.phone.stop();
    process.off('unhandledRejection', app.report);
    await server.close();
    rmSync(app.phone.storage.directory, { recursive: true, force: true });
    expect([...app.problems]).toEqual([]);
  });
  await app.start();
  await app.signIn(DEMO);
  app.phone.stop();
  await app.start();
  await app.find('首页');
  return app;
}

/** The app on an Android phone, as a person sees it. Whatever goes wrong in it fails the test at its end. */
class AndroidApp {
  phone!: AndroidPhone;
  readonly problems = new Set<string>();
  private lastStep = 'the start';

  constructor(
    readonly server: Simulator,
    private readonly storage: Storage,
  ) {}

  readonly report = (problem: unknown) => {
    const lines = String(Object(problem).stack ?? problem).split('\n');
    this.problems.add(`After ${this.lastStep}: ${lines.slice(0, 4).join('\n')}`);
  };

  async start() {
    this.phone = new AndroidPhone(this.storage, this.report);
    this.phone.start(androidScript(this.server.url));
    await this.until('The splash screen stays', () => !this.phone.showsSplash);
    await this.settle();
  }

  async signIn(mobile: string) {
    await this.type('请输入手机号', mobile);
    await this.press('我已阅读并同意');
    await this.press('登录/注册');
    await this.type('验证码', this.server.smsTo(mobile));
    await this.find('首页');
  }

  get texts() {
    return this.phone.display.root.shown.filter(({ kind }) => kind === 'RCTText').map(({ text }) => text);
  }

  /** Nothing outside the app opens a link on Android yet, so its navigator is taken from among React's components. */
  private get navigation() {
    for (const view of this.phone.display.root.shown) {
      for (let fiber: Fiber | null = view.fiber; fiber; fiber = fiber.return) {
        const value: Partial<Navigation> = Object(fiber.memoizedProps?.value);
        if (value.getRootState) return value as Navigation;
      }
    }
    throw new Error(`The app shows no screen:\n${[...this.problems].join('\n')}`);
  }

  get stack() {
    return this.navigation.getRootState()!;
  }

  /** The screen on top, and the one that shows within it, if any. */
  get openRoutes() {
    const { name, state } = this.stack.routes.at(-1)!;
    return [name, state?.routes[state.index!]?.name];
  }

  /** Also those that no link may open. */
  open(route: string, params: object = {}) {
    return this.step(`opening ${route}`, () => this.navigation.navigate(route, this.phone.engine.own(params)));
  }

  backToTabs() {
    const state = this.stack;
    return this.step(`${this.lastStep} and leaving it`, () =>
      this.navigation.reset({ ...state, index: 0, routes: state.routes.slice(0, 1) }),
    );
  }

  /** The topmost view with this text, label or placeholder. */
  find(name: string) {
    const isNamed = ({ kind, text, props }: View) =>
      [kind === 'RCTText' && text, props.accessibilityLabel, props.placeholder].includes(name);
    return this.until(`Nothing says "${name}"`, () => this.phone.display.root.shown.findLast(isNamed));
  }

  async press(name: string) {
    const view = await this.find(name);
    await this.step(`pressing ${name}`, () =>
      this.phone.display.tell(view.lineage.find(({ props }) => props.focusable) ?? view, 'topClick'),
    );
  }

  async type(name: string, text: string) {
    const field = await this.find(name);
    await this.step(`typing in ${name}`, () => this.phone.display.tell(field, 'topChange', { text, eventCount: 1 }));
  }

  private async step(name: string, act: () => void) {
    this.lastStep = name;
    act();
    await this.settle();
  }

  private async settle() {
    for (let passed = 0; passed < SETTLE_MS; passed += FRAME_MS) await this.phone.engine.nextFrame();
    if (this.texts.some((text) => ERROR_SCREEN.test(text))) this.report('The error screen shows');
  }

  private async until<Found>(complaint: string, look: () => Found) {
    for (let passed = 0; passed < PATIENCE_MS; passed += FRAME_MS) {
      const found = look();
      if (found) return found;
      await this.phone.engine.nextFrame();
    }
    throw new Error(`${complaint}. The screen reads: ${this.texts.join(' | ')}`);
  }
}
