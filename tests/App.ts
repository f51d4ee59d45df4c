import { join } from 'node:path';

import { expect, type Page } from '@playwright/test';
import { build } from 'esbuild';

import { navigationLink } from '../simulator/phone/navigationLink';
import type { Simulator } from '../simulator/startSimulator';
import type { Account } from '../simulator/world/Accounts';
import { DOUBLE_TAP_MS } from '../src/common/components/hooks/useSecondTap';
import type { ArrivedParams, RouteName } from '../src/navigation/routeTypes';

/** The pages of the guide to the new tabs, each with what leads on. */
const GUIDE = [
  ['构建您的璞曜环系统', '开始探索'],
  ['基因，生命的起源', '继续探索'],
  ['量化您的健康状态', '继续探索'],
  ['观察您的周围环境', '跳过该步骤'],
  ['保持每天积极的行为活动', '继续探索'],
  ['预警您的健康风险', '继续探索'],
  ['获取更多健康服务', '完成探索'],
] as const;

const SCREEN = '[style*="visibility: visible"]';
const AT_REST = [':not([style*="transform: translateX(0px)"])', ':not([style*="transform: translateY(0px)"])'].join('');
/**
 * A screen that slides in or out. One that goes has had its day: the last of its stack, but no longer the one in use.
 * The splash screen still lies over the first one for a moment, and would take its taps.
 */
const MOVING = `${SCREEN} > div > [style*="transform: translate"]${AT_REST}:visible, :last-child > [aria-hidden=true]${SCREEN}:visible, #splash`;

const keepAccounts = build({
  entryPoints: [join(__dirname, 'keepAccounts.ts')],
  bundle: true,
  format: 'iife',
  globalName: 'closedApp',
  define: { __DEV__: 'false' },
  write: false,
}).then(({ outputFiles }) => outputFiles[0]!.text);

/** The app on a phone, as a person sees it. */
export class App {
  constructor(
    readonly page: Page,
    readonly server: Simulator,
  ) {}

  /** From now on nobody taps or reads before the screens have come to rest. */
  async waitForScreens() {
    await this.page.addLocatorHandler(this.page.locator(MOVING).first(), () => Promise.resolve());
  }

  private screensRest() {
    return expect(this.page.locator(MOVING)).toHaveCount(0);
  }

  async open() {
    await this.page.goto(this.server.url);
  }

  /** Opens the app where somebody is signed in already: the demo account, or these, of which the first one shows. */
  async openSignedIn(...accounts: Account[]) {
    await this.page.goto(`${this.server.url}/closed.html`);
    const kept = accounts.length ? accounts : [this.server.demo];
    await this.page.evaluate(`${await keepAccounts}; closedApp.keepAccounts(${JSON.stringify(kept)})`);
    await this.open();
    await expect(this.tab('首页')).toBeVisible();
  }

  /** The first step of signing in. */
  async enterNumber(mobile: string, { agree = true } = {}) {
    await this.page.getByPlaceholder('请输入手机号').fill(mobile);
    if (agree) await this.page.getByRole('checkbox', { name: '我已阅读并同意' }).click();
    await this.page.getByRole('button', { name: '登录/注册' }).click();
  }

  /** The second step: the code from the newest SMS, unless another is given. */
  async enterCode(mobile: string, code?: string) {
    await expect(() => this.server.smsTo(mobile)).toPass();
    await this.page.getByLabel('验证码', { exact: true }).fill(code ?? this.server.smsTo(mobile));
  }

  /** Up to the tabs, for an account with a gender and a birth date (`server.addAccount`). Others meet the first questions. */
  async signIn(mobile: string) {
    await this.enterNumber(mobile);
    await this.enterCode(mobile);
    await expect(this.tab('首页')).toBeVisible();
    // No person leaves so soon that this is still being written.
    await expect.poll(() => this.stored('_P#_App#appState')).toContain(`"uid":"${this.server.accountOf(mobile)!.uid}"`);
  }

  /** Leads to the closing page of the guide. */
  async readGuide() {
    for (const [title, button] of GUIDE) {
      await expect(this.page.getByText(title)).toBeVisible();
      // The pages before it lie below.
      await this.page.getByText(button).last().click();
    }
  }

  /** The page with every piece of the kit. */
  async openKit() {
    await this.openLink('KitExamples');
    await expect(this.page.getByRole('heading', { name: '组件' })).toBeVisible();
    await this.screensRest();
  }

  /** No spinner turns any more, since the server has answered. */
  spinnersRest() {
    return expect(this.page.getByRole('progressbar')).toHaveCount(0);
  }

  /** A row of the settings. */
  async openSetting(name: string) {
    await this.tab('我的').click();
    await this.page.getByRole('button', { name: '设置' }).click();
    await this.page.getByRole('button', { name }).click();
  }

  /** The app's own setting, not the phone's. */
  async enlargeText() {
    await this.tab('我的').click();
    await this.page.getByRole('button', { name: '设置' }).click();
    await this.page.getByRole('switch', { name: '放大文字' }).click();
  }

  /**
   * Time passes at once, on the phone and around it. Needs `page.clock.install()` before the app opens. "runFor" lives
   * through every second of it, where the other fires what is due but once.
   */
  async letPass(millis: number, how: 'fastForward' | 'runFor' = 'fastForward') {
    const { clock } = this.server;
    clock.isMoving = true;
    clock.set(clock.now() + millis);
    await this.page.clock[how](millis).finally(() => (clock.isMoving = false));
  }

  /** The phone lies in a pocket for so long. Needs `page.clock.install()`, too. */
  async putAway(millis: number) {
    await this.page.evaluate(() => window.virtualPhone.setAppState('background'));
    await this.letPass(millis);
    await this.page.evaluate(() => window.virtualPhone.setAppState('active'));
  }

  tab(name: string) {
    return this.page.getByRole('tab', { name });
  }

  /** Presses a button that has just come up. A faster press would count as the second half of a double tap. */
  async pressNew(name: string) {
    const button = this.page.getByRole('button', { name, exact: true }).last();
    await button.waitFor();
    await this.page.waitForTimeout(DOUBLE_TAP_MS);
    await button.click();
  }

  /** Leaves a screen by its header, and waits until it has gone: what it shows could pass for the next screen's. */
  async goBack() {
    const button = this.page.getByRole('button', { name: '返回', exact: true }).last();
    await button.waitFor();
    await this.page.waitForTimeout(DOUBLE_TAP_MS);
    const pressed = await button.elementHandle();
    await pressed?.click();
    await pressed?.waitForElementState('hidden');
  }

  /** Opens a screen by its route, with a tap on a notification; `uid` names the account that it is for. */
  openLink<Name extends RouteName>(route: Name, params?: ArrivedParams<Name>, uid?: string) {
    return this.tapNotification(navigationLink({ route, params: params && JSON.stringify(params), uid }));
  }

  async tapNotification(link: string) {
    if (this.page.url().endsWith('/closed.html')) await this.open();
    // The texts of a screen that goes could pass for those of the one that the link opens.
    await this.screensRest();
    await this.page.evaluate((link) => window.virtualPhone.pushes.tapNotification(link), link);
  }

  pressBack() {
    return this.page.evaluate(() => window.virtualPhone.pressBack());
  }

  /** No search runs any more, and no device is connected. */
  bluetoothRests() {
    const state = () => [window.virtualPhone.bluetooth.links, window.virtualPhone.bluetooth.isScanning];
    return expect.poll(() => this.page.evaluate(state)).toEqual([[], false]);
  }

  /** What a screen reader says as news, from the next start on. The page keeps it in a closed tree. */
  async listen() {
    const heard: string[] = [];
    await this.page.exposeFunction('hear', (text: string) => text && heard.push(text));
    await this.page.addInitScript(() => {
      const { attachShadow } = Element.prototype;
      Element.prototype.attachShadow = function (options) {
        const tree = attachShadow.call(this, options);
        const hear = (node: Node) => Object(window).hear(node.textContent);
        const news = new MutationObserver((changes) => changes.forEach(({ addedNodes }) => addedNodes.forEach(hear)));
        news.observe(tree, { childList: true, subtree: true });
        return tree;
      };
    });
    return heard;
  }

  /** What people have shared in WeChat. */
  receivedByWeChat() {
    return this.page.evaluate(() =>
      window.virtualPhone.weChat.received.map(({ operation, message }) => ({ operation, ...message })),
    );
  }

  /** The paths of all files and folders on the phone. */
  files() {
    return this.page.evaluate(async () => {
      const names = (await indexedDB.databases()).map(({ name }) => name);
      if (!names.includes('phone')) throw new Error('The phone keeps its files elsewhere');
      const opening = indexedDB.open('phone');
      await new Promise((resolve) => (opening.onsuccess = resolve));
      const reading = opening.result.transaction('files').objectStore('files').getAllKeys();
      await new Promise((resolve) => (reading.onsuccess = resolve));
      opening.result.close();
      return reading.result.map(String);
    });
  }

  /** A value that the phone keeps, as its stored text. */
  stored(key: string) {
    return this.page.evaluate((key) => window.virtualPhone.keyValueStorage.get(key), key);
  }

  /** Whether the phone keeps one until the server has it. */
  hasUnsentReadings() {
    const hasKeys = async () =>
      (await window.virtualPhone.keyValueStorage.allKeys()).some((key) => key.includes('unsent_reading'));
    return this.page.evaluate(hasKeys);
  }

  /** Puts a stored text in place, for the next start. */
  store(key: string, text: string) {
    return this.page.evaluate(([key, text]) => window.virtualPhone.keyValueStorage.set(key, text), [key, text] as const);
  }
}
