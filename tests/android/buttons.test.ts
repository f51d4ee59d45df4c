// Many screens show their content only with what another one hands over, so they are also reached as a person reaches them.
import { expect, test } from 'vitest';

import { openSignedIn, type AndroidApp } from './AndroidApp';
import type { View } from './phone/View';

/** Of buttons that differ only in numbers, as the days of a calendar do, one is enough. */
const kindOf = ({ name }: View) => name.replace(/[\d.]+/g, '');

const leadsOn = ({ props, name }: View) =>
  props.focusable && (props.role ?? props.accessibilityRole) !== 'tab' && !/返回|关闭|取消/.test(name);

/** Presses the buttons of the screen on top, and those of each new screen that they open. No question is answered. */
async function pressAll(app: AndroidApp, reached: Set<string>) {
  const { length } = app.stack.routes;
  const { key } = app.topRoute;
  const pressed = new Set<string>();
  while (app.topRoute.key === key) {
    const button = app.views.find((view) => leadsOn(view) && !pressed.has(kindOf(view)));
    if (!button) return;
    pressed.add(kindOf(button));
    await app.press(button);
    const { name } = app.topRoute;
    if (app.stack.routes.length > length && !reached.has(name)) await pressAll(app, reached.add(name));
    await app.backTo(length);
  }
}

test('the buttons of the tabs, and of all that they lead to, work without an error', async () => {
  const app = await openSignedIn();
  // The phone's time runs faster than the server's.
  app.server.feedbacks.workMillis = 0;
  const reached = new Set<string>();
  for (const tab of app.tabs) {
    await app.open(tab);
    await pressAll(app, reached);
    await app.backTo(1);
  }
  expect([...reached]).toEqual(expect.arrayContaining(['UrinalysisReport', 'HealthRiskDetail', 'DeviceInfo']));
});
