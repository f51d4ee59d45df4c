import { setImmediate as nextTurn } from 'node:timers/promises';
import { createContext, runInContext } from 'node:vm';

import { createClock } from '@sinonjs/fake-timers';

import { BUILT_INS } from './builtIns';

export const FRAME_MS = 16;

interface ErrorUtils {
  getGlobalHandler(): (error: unknown) => void;
  setGlobalHandler(handler: (error: unknown) => void): void;
}

/**
 * Where the app's script runs: a world of its own, with the built-ins of a phone's engine and nothing of Node or a browser.
 * Its time passes frame by frame, and stands still while the native side or the server works. So a busy machine changes nothing.
 */
export class Engine {
  private readonly context = createContext();
  private readonly clock = createClock(Date.now());
  private readonly underWay = new Set<Promise<unknown>>();
  private isStopped = false;
  readonly global = this.run<typeof globalThis & { ErrorUtils: ErrorUtils }>('globalThis');

  constructor(readonly report: (problem: unknown) => void) {
    for (const [place, names] of Object.entries(BUILT_INS)) {
      const owner = this.run<object>(place);
      const known = names.split(/\s+/);
      for (const name of Object.getOwnPropertyNames(owner)) if (!known.includes(name)) Reflect.deleteProperty(owner, name);
    }
    const { Date, setTimeout, clearTimeout, setInterval, clearInterval, requestAnimationFrame, cancelAnimationFrame } =
      this.clock;
    const { Uint8Array } = this.global;
    Object.assign(this.global, {
      ...{ Date, setTimeout, clearTimeout, setInterval, clearInterval, requestAnimationFrame, cancelAnimationFrame, atob, btoa },
      nativePerformanceNow: () => this.clock.performance.now(),
      HermesInternal: { hasPromise: () => true, enablePromiseRejectionTracker() {} },
      TextEncoder: class {
        encode = (text: string) => Uint8Array.from(Buffer.from(text));
      },
    });
  }

  run<Result>(code: string, filename?: string): Result {
    return runInContext(code, this.context, { filename });
  }

  /** The app keeps its errors to itself, so they are heard on their way to it. */
  overhearErrors() {
    const { ErrorUtils } = this.global;
    const tellApp = ErrorUtils.getGlobalHandler();
    ErrorUtils.setGlobalHandler((error) => {
      this.report(error);
      tellApp(error);
    });
  }

  /** Plain data as the script's own: Node's lists would bring along what the engine lacks. */
  own<Data>(data: Data): Data {
    return data instanceof Object ? this.global.JSON.parse(JSON.stringify(data)) : data;
  }

  /** Calls into the script, as the native side does. */
  call(script: () => unknown) {
    try {
      if (!this.isStopped) script();
    } catch (error) {
      this.report(error);
    }
  }

  /** Time stands still until this has ended. */
  waitFor(work: Promise<unknown>) {
    const ended: Promise<unknown> = Promise.allSettled([work]).then(() => this.underWay.delete(ended));
    this.underWay.add(ended);
  }

  /** Makes a native method that answers with a promise. */
  readonly promising =
    <Args extends unknown[]>(method: (...args: Args) => unknown) =>
    (...args: Args) => {
      const work = nextTurn().then(() => method(...args));
      this.waitFor(work);
      return new this.global.Promise((resolve, reject) => {
        work.then(
          (result) => this.call(() => resolve(this.own(result))),
          ({ message }: Error) => this.call(() => reject(new this.global.Error(message))),
        );
      });
    };

  async nextFrame() {
    this.call(() => this.clock.tick(FRAME_MS));
    do {
      await Promise.all(this.underWay);
      await nextTurn();
    } while (this.underWay.size);
  }

  stop() {
    this.isStopped = true;
  }
}
