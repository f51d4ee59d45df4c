import { lazy } from 'react';

import { sleep } from '../async';
import type { RouteEntry } from '../RouteRegistry';

const NEXT_TRY_MS = 1000;

type Load = () => Promise<{ default: RouteEntry['screen'] }>;

/** A screen that loads when it is first opened. Without a line it keeps trying, and the rest of the app goes on. */
export const lazyScreen = (load: Load) => lazy(() => loadAtLast(load));

async function loadAtLast(load: Load): ReturnType<Load> {
  try {
    return await load();
  } catch (error) {
    console.error('A screen did not load', error);
    await sleep(NEXT_TRY_MS);
    return loadAtLast(load);
  }
}
