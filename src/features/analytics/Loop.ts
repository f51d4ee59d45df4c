import { sleep } from '../../ground/async';

/** Repeats a work, and sleeps before each run. It ends with the first run that fails. */
export class Loop {
  status: 'new' | 'running' | 'stopped' = 'new';

  private constructor(
    private readonly execute: () => unknown,
    private readonly interval: number,
  ) {}

  static create(execute: () => unknown, { interval = 1000 } = {}) {
    return new Loop(execute, interval);
  }

  async loop() {
    if (this.status !== 'new') throw new Error('Dup call loop');
    this.status = 'running';
    try {
      while (this.status === 'running') {
        await sleep(this.interval);
        await this.execute();
      }
    } finally {
      this.status = 'stopped';
    }
  }

  stop() {
    this.status = 'stopped';
  }
}
