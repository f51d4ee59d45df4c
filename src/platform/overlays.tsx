import { Fragment, useSyncExternalStore, type ReactNode } from 'react';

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

/** Where overlays are drawn: last in the root, so that they lie over everything. */
export function OverlayHost() {
  const overlays = useSyncExternalStore(subscribe, () => shown);
  return overlays.map(({ key, element }) => <Fragment key={key}>{element}</Fragment>);
}
