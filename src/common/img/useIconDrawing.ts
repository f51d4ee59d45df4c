import { useEffect, useReducer } from 'react';

import { loadPart } from '../../platform/loadPart';
import type { IconName } from './iconNames';
import { startDrawings } from './startIcons';

/** The few icons of the start, and all of them as soon as another one is wanted. */
let drawings: Partial<Record<IconName, string>> = startDrawings;
let loading: Promise<void> | undefined;

async function loadAll() {
  drawings = (await loadPart(() => import('./iconDrawings'))).iconDrawings;
}

export function useIconDrawing(icon: IconName) {
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const drawing = drawings[icon];

  useEffect(() => {
    if (drawing) return;
    loading ??= loadAll().catch((error: unknown) => console.error('The icons did not load', error));
    void loading.then(redraw);
  }, [drawing]);
  return drawing;
}
