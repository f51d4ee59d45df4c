import { lazy, type ComponentType } from 'react';

import { sleep } from '../ground/async';

const NEXT_TRY_MS = 1000;

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** A screen that loads when it is first opened. Without a line it keeps trying, and the rest of the app goes on. */
export const lazyScreen = <Props>(load: Load<Props>) => lazy(() => loadAtLast(load));

async function loadAtLast<Props>(load: Load<Props>): ReturnType<Load<Props>> {
  try {
    return await load();
  } catch (error) {
    console.error('A screen did not load', error);
    await sleep(NEXT_TRY_MS);
    return loadAtLast(load);
  }
}
