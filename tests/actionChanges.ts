import type { Simulator } from '../simulator/startSimulator';
import type { App } from './App';
import { expect } from './fixtures';

/** What the phones have asked the server to carry out. */
export const commandsTo = (server: Simulator) => server.requestsTo('POST', /feedbacks$/).map(({ body }) => body.content);

/** Reads how a change has ended, and that it is said once. */
export async function readOutcome({ page }: App, text: string) {
  await expect(page.getByText(text)).toHaveCount(1);
  await page.getByRole('button', { name: '我知道了' }).click();
  await expect(page.getByText(text)).toBeHidden();
}
