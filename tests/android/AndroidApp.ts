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

/** The Android app with a server of its own, not yet started. */
export async function install() {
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
  return app;
}

/** Started as on most days: the demo account has signed in before. */
export async function openSignedIn() {
  const app = await install();
  await app.start();
  await app.signIn(DEMO);
  app.phone.stop();
  await app.start();
  await app.find('首页');
  return app;
}

/** The app on an Android phone, as a person sees it. Whatever goes wrong in it fails the test at its end. */
export class AndroidApp {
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

  async start(buildApp?: string) {
    this.phone = new AndroidPhone(this.storage, this.report);
    this.phone.start(androidScript(this.server.url, buildApp));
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

  get views() {
    return this.phone.display.root.shown;
  }

  get texts() {
    return this.views.filter(({ kind }) => kind === 'RCTText').map(({ text }) => text);
  }

  /** Nothing outside the app opens a link on Android yet, so its navigator is taken from among React's components. */
  private get navigation() {
    for (const view of this.views) {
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

  get topRoute() {
    return this.stack.routes.at(-1)!;
  }

  get tabs() {
    return this.stack.routes[0]!.state!.routeNames!;
  }

  /** Also those that no link may open. */
  open(route: string, params: object = {}) {
    return this.step(`opening ${route}`, () => this.navigation.navigate(route, this.phone.engine.own(params)));
  }

  /** Closes all sheets, and the screens over the lowest ones. */
  backTo(screens: number) {
    return this.step(`${this.lastStep} and going back`, () => {
      for (const view of this.views) if (view.kind === 'RCTModalHostView') this.phone.display.tell(view, 'topRequestClose');
      const { stack } = this;
      if (stack.routes.length > screens)
        this.navigation.reset({ ...stack, index: screens - 1, routes: stack.routes.slice(0, screens) });
    });
  }

  /** The topmost view with this text, label or placeholder. */
  find(name: string) {
    const isNamed = ({ kind, text, props }: View) =>
      [kind === 'RCTText' && text, props.accessibilityLabel, props.placeholder].includes(name);
    return this.until(`Nothing says "${name}"`, () => this.views.findLast(isNamed));
  }

  async press(what: string | View) {
    const view = typeof what === 'string' ? await this.find(what) : what;
    const button = view.lineage.find(({ props }) => props.focusable) ?? view;
    await this.step(`pressing ${view.name} on ${this.topRoute.name}`, () => this.phone.display.tell(button, 'topClick'));
  }

  /** Taps a field, and the keyboard comes up. */
  async focus(name: string) {
    const field = await this.find(name);
    await this.step(`tapping ${name}`, () => this.phone.display.tell(field, 'topFocus'));
    await this.showKeyboard();
  }

  showKeyboard() {
    return this.step('the keyboard came up', () => this.phone.showKeyboard());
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
