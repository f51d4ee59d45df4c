import type { Page } from '@playwright/test';

import { DOUBLE_TAP_MS } from '../src/common/components/hooks/useSecondTap';

/** Taps an option of a question that has just come up. A faster tap would count as the second half of a double tap. */
export async function choose(page: Page, name: string) {
  const option = page.getByRole('radio', { name }).or(page.getByRole('checkbox', { name }));
  await option.waitFor();
  await page.waitForTimeout(DOUBLE_TAP_MS);
  await option.click();
}

export const submitButton = (page: Page) => page.getByRole('button', { name: '完成测评' });

/** Sends the answers, with a double tap: it must not count twice. */
export async function submit(page: Page) {
  await page.waitForTimeout(DOUBLE_TAP_MS);
  await submitButton(page).dblclick();
}
