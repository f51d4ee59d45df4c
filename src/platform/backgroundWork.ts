/** Work that the phone lets the app do without a screen. */
export interface BackgroundWork {
  register(name: string, work: () => Promise<void>): void;
  /** Runs what was registered by that name; the phone may end it after so many milliseconds. */
  run(name: string, millis: number): void;
}

/** Runs it like everything else, for as long as the phone leaves the app alone. */
export function plainBackgroundWork(): BackgroundWork {
  const works = new Map<string, () => Promise<void>>();
  return {
    register: (name, work) => void works.set(name, work),
    run: (name) => void works.get(name)?.(),
  };
}
