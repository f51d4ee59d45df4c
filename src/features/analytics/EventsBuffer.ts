/*
 * Keeps events as JSON in a queue on the phone until the server has them. The queue gives each
 * event an offset, and `commitedOffset` marks the last one sent, so reading goes on after it. A
 * task looks each second whether to cut away the old end of the queue. Both the committed offset
 * and the last cut are also in key-value storage, from which `start` restores them before anything
 * is read.
 */
import { RepeatingTask } from '../../ground/async';
import { stopwatch } from '../../ground/clock';
import { phone } from '../../platform/phone';
import type { AnalyticsEvent } from './AnalyticsEvent';
import { createSequenceBuffer } from './queue/createSequenceBuffer';

const COMMITED_OFFSET = 'commitedOffset'; // spelled so on people's phones
const CLEAR_BEFORE = 'clearBefore';
const LEAST_THRESHOLD = 100;
const MOST_CUTS = 5;

export interface EventsBufferOptions {
  name: string;
  memoryBufferSize?: number;
  /** With so many events the oldest go, sent or not. */
  clearThreshold?: number;
  clearInterval?: number;
}

/** The events on their way to the server. */
export class EventsBuffer {
  /** How far the server has them. */
  commitedOffset?: number;
  private readonly queue;
  private readonly keyPrefix: string;
  private readonly threshold: number;
  private readonly target: number;
  private readonly clearInterval: number;
  private readonly clearing = new RepeatingTask(() => this.clear(), { repeatMillis: 1000 });
  /**
   * Infinity makes the first check after a start clear what was sent, without waiting for the
   * interval.
   */
  private sinceCut = () => Infinity;
  private readonly started: Promise<void>;

  constructor({ name, memoryBufferSize = 0, clearThreshold = 1000, clearInterval = 30 * 60_000 }: EventsBufferOptions) {
    this.queue = createSequenceBuffer<string>(name, { memoryBufferSize });
    this.keyPrefix = `__EventsAgentBuffer/dbs.events_agent.buffer.${name}/`;
    // A `clearThreshold` of 1000 gives a target of 600, and one of 50 gives a threshold of 100
    // with a target of 30.
    this.threshold = Math.max(clearThreshold, LEAST_THRESHOLD);
    this.target = Math.floor(0.6 * clearThreshold);
    this.clearInterval = clearInterval;
    this.started = this.start();
  }

  /** Everything else may be used only afterwards. */
  waitForReady() {
    return this.started;
  }

  putEvent(event: AnalyticsEvent) {
    return this.queue.put(JSON.stringify(event));
  }

  /** Those that the server does not have. */
  async readEvents({ limit = 100 } = {}) {
    const entries = await this.queue.readAfterOffset(this.commitedOffset ?? 0, { limit });
    // `offset` comes last, so the queue's own number wins over a field of that name in the event.
    return entries.map(({ offset, data }) => ({ ...(JSON.parse(data) as AnalyticsEvent), offset }));
  }

  async commit(offset: number) {
    // Storage goes first: if writing fails, the offset in memory stays too, and the events are
    // read again.
    await this.write(COMMITED_OFFSET, offset);
    this.commitedOffset = offset;
  }

  async shutdown() {
    this.clearing.stop();
    await this.queue.shutdown();
  }

  private async start() {
    await this.queue.waitForReady();
    this.commitedOffset = await this.read(COMMITED_OFFSET);
    const clearBefore = await this.read(CLEAR_BEFORE);
    // The last run may have ended between writing this down and doing it.
    if (clearBefore) await this.queue.removeBeforeOffset(clearBefore);
    this.clearing.start();
  }

  private async clear() {
    const { queue, commitedOffset = 0 } = this;
    // A full queue does not wait for the interval.
    if (this.sinceCut() < this.clearInterval && queue.count < this.threshold) return;
    // The cut keeps the offset it is given, hence the one after the last sent.
    if (queue.head && commitedOffset > queue.head.offset) await this.cut(commitedOffset + 1);
    if (queue.count < this.threshold) return;
    // Still too full, so unsent events go as well. With offsets 1 to 1000 the cut falls at
    // floor(1001 / 2) = 500 and leaves 501, which is under the target of 600. The limit on cuts
    // ends the loop even if the count stays high.
    for (let cuts = 0; cuts < MOST_CUTS && queue.count > this.target; cuts++) {
      await this.cut(Math.floor((queue.head!.offset + queue.tail!.offset) / 2));
    }
  }

  private async cut(offset: number) {
    // Written before the removal, so that the next start can finish a cut that was interrupted.
    await this.write(CLEAR_BEFORE, offset);
    await this.queue.removeBeforeOffset(offset);
    this.sinceCut = stopwatch();
  }

  private async read(name: string) {
    // A missing value, text that is no number and 0 all become undefined.
    return Number.parseInt((await phone.keyValueStorage.get(this.keyPrefix + name)) ?? '') || undefined;
  }

  private async write(name: string, offset: number) {
    await phone.keyValueStorage.set(this.keyPrefix + name, String(offset));
  }
}
