import { Fragment, useEffect, useEffectEvent, useSyncExternalStore, type ReactNode } from 'react';

interface Overlay {
  key: number;
  element: ReactNode;
}

let shown: readonly Overlay[] = [];
let lastKey = 0;
const hosts = new Set<() => void>();

function show(next: readonly Overlay[]) {
  shown = next;
  hosts.forEach((redraw) => redraw());
}

function subscribe(redraw: () => void) {
  hosts.add(redraw);
  return () => void hosts.delete(redraw);
}

/** Mounts an element above the root; the returned functions change it and take it away. */
export function mountOverlay(element: ReactNode) {
  const key = ++lastKey;
  show([...shown, { key, element }]);
  return {
    update: (next: ReactNode) => show(shown.map((overlay) => (overlay.key === key ? { key, element: next } : overlay))),
    remove: () => show(shown.filter((overlay) => overlay.key !== key)),
  };
}

const dismissals = new Set<() => void>();

/** For an overlay with a question: how it closes without an answer once nobody is there any more to give one. */
export function useDismissal(dismiss: () => void) {
  const dismissNow = useEffectEvent(dismiss);
  useEffect(() => {
    const run = () => dismissNow();
    dismissals.add(run);
    return () => void dismissals.delete(run);
  }, []);
}

export const dismissOverlays = () => dismissals.forEach((dismiss) => dismiss());

/** Where overlays are drawn: last in the root, so that they lie over everything. */
export function OverlayHost() {
  const overlays = useSyncExternalStore(subscribe, () => shown);
  return overlays.map(({ key, element }) => <Fragment key={key}>{element}</Fragment>);
}
