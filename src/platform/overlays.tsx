import { useEffect, useEffectEvent, useSyncExternalStore, type ComponentType, type ReactNode } from 'react';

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

/** For a question: how it closes without an answer once nobody is there any more to give one. */
export function onDismissal(dismiss: () => void) {
  dismissals.add(dismiss);
  return () => void dismissals.delete(dismiss);
}

export function useDismissal(dismiss: () => void) {
  const dismissNow = useEffectEvent(dismiss);
  useEffect(() => onDismissal(() => dismissNow()), []);
}

export const dismissOverlays = () => dismissals.forEach((dismiss) => dismiss());

/** Where overlays are drawn, each in a frame of its own: last in the root, so that they lie over everything. */
export function OverlayHost({ frame: Frame }: { frame: ComponentType<{ children?: ReactNode }> }) {
  const overlays = useSyncExternalStore(subscribe, () => shown);
  return overlays.map(({ key, element }) => <Frame key={key}>{element}</Frame>);
}
