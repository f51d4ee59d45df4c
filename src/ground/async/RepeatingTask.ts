import { action, makeObservable, observable } from 'mobx';

import { stopwatch } from '../clock';
import { sleep } from './time';

const TICK_MS = 1000;

/** Repeats a piece of work at a steady rhythm, never two runs at once. */
export class RepeatingTask {
  status: 'init' | 'running' | 'paused' | 'stopped' = 'init';
  repeatMillis: number;

  constructor(
    private readonly work: () => Promise<unknown>,
    { repeatMillis }: { repeatMillis?: number } = {},
  ) {
    this.repeatMillis = repeatMillis || 10000;
    makeObservable(this, {
      status: observable,
      repeatMillis: observable,
      start: action,
      pause: action,
      resume: action,
      stop: action,
    });
  }

  start() {
    if (this.status !== 'init') return;
    this.status = 'running';
    void this.loop();
  }

  pause() {
    if (this.status === 'running') this.status = 'paused';
  }

  resume() {
    if (this.status === 'paused') this.status = 'running';
  }

  stop() {
    this.status = 'stopped';
  }

  private async loop() {
    let sinceLastRun = () => Infinity;
    while (this.status !== 'stopped') {
      if (this.status === 'running' && sinceLastRun() > this.repeatMillis) {
        sinceLastRun = stopwatch();
        await this.work().catch((error: unknown) => console.error('Repeating task failed', error));
      }
      await sleep(TICK_MS);
    }
  }
}
