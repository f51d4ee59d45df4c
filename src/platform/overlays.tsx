import { useEffect, useSyncExternalStore, type ComponentType, type ReactNode } from 'react';

import { useLatest } from './views/useLatest';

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

/** What a question stays beyond, since it is not about that. What outlives the account outlives its screens, too. */
export type Outlives = 'screen' | 'account';

const questions = new Set<{ dismiss: () => void; outlives?: Outlives; screen?: string }>();
let screensInFront = (): readonly string[] => [];

/**
 * For a question: how it closes without an answer, once the screen that it was asked on is no longer in front, or its
 * account has gone. That is no "no": whoever has asked must neither discard nor send anything for it.
 */
export function onDismissal(dismiss: () => void, outlives?: Outlives) {
  const question = { dismiss, outlives, screen: outlives ? undefined : screensInFront().at(-1) };
  questions.add(question);
  return () => void questions.delete(question);
}

export function useDismissal(dismiss: () => void, outlives?: Outlives) {
  const latest = useLatest(dismiss);
  useEffect(() => onDismissal(() => latest.current(), outlives), [latest, outlives]);
}

/** Takes what tells the keys of the screen in front and of those that hold it, the outermost first. */
export function followScreens(inFront: typeof screensInFront) {
  screensInFront = inFront;
}

/** Ends the questions of all screens but those with these keys. */
export function dismissOverlaysOfScreens(except: readonly string[] = []) {
  questions.forEach(({ dismiss, screen }) => screen && !except.includes(screen) && dismiss());
}

/** The account has gone. */
export const dismissOverlays = () => questions.forEach(({ dismiss, outlives }) => outlives !== 'account' && dismiss());

/** Where overlays are drawn, each in a frame of its own: last in the root, so that they lie over everything. */
export function OverlayHost({ frame: Frame }: { frame: ComponentType<{ children?: ReactNode }> }) {
  const overlays = useSyncExternalStore(subscribe, () => shown);
  return overlays.map(({ key, element }) => <Frame key={key}>{element}</Frame>);
}
