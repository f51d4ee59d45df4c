/*
 * Takes events into an `EventsBuffer` and uploads them from there, oldest first. A task checks
 * each second whether an upload is due for the present network, and `tryFlushEvents` uploads
 * without that check. Both go through `upload`, which reads batches and hands them to `send` one
 * at a time under a lock. The buffer's committed offset moves only after the server has accepted a
 * batch, so a failed one is read again next time.
 */
import { AsyncLock, RepeatingTask, sleep } from '../../ground/async';
import { stopwatch } from '../../ground/clock';
import { CONFIG, createAppRuntimeAPIRequestor } from '../../ground/requests';
import { phone } from '../../platform/phone';
import type { AnalyticsEvent } from './AnalyticsEvent';
import { EventsBuffer, type EventsBufferOptions } from './EventsBuffer';

const MOST_REQUESTS = 10;
const LOCK_EXPIRE_MS = 30_000;
const UPLOAD_INTERVAL_MS = 10 * 60_000;
/** By then the start of the app is told, too. */
const FIRST_UPLOAD_MS = 1000;

type NetworkInfo = Record<'isConnected' | 'isWifi' | 'isMobileNetwork', () => Promise<boolean>>;

/**
 * With this default only the wifi interval counts, and being offline shows as a failed request.
 */
const alwaysOnWifi: NetworkInfo = { isConnected: async () => true, isWifi: async () => true, isMobileNetwork: async () => false };

export interface EventsChannelOptions extends EventsBufferOptions {
  /** The least time between two uploads, in milliseconds. */
  wifiUploadInterval?: number;
  mobileNetworkUploadInterval?: number;
  networkInfo?: NetworkInfo;
}

// Events name their account, and those of several go together.
const requestWithoutSession = createAppRuntimeAPIRequestor();

/** Keeps events on the phone, and sends them to the server in batches. */
export class EventsChannel {
  private readonly buffer: EventsBuffer;
  private readonly intervals: { wifi: number; mobile: number };
  private readonly networkInfo: NetworkInfo;
  private readonly uploading = new RepeatingTask(() => this.uploadWhenDue(), { repeatMillis: 1000 });
  private readonly lock = new AsyncLock();
  /**
   * Infinity makes the first check due as soon as there is a network.
   */
  private sinceUpload = () => Infinity;
  private readonly started: Promise<void>;

  constructor({
    wifiUploadInterval = UPLOAD_INTERVAL_MS,
    mobileNetworkUploadInterval = UPLOAD_INTERVAL_MS,
    networkInfo = alwaysOnWifi,
    memoryBufferSize = 512,
    ...options
  }: EventsChannelOptions) {
    // Overrides the buffer's own default of 0; the name and the clearing options pass through.
    this.buffer = new EventsBuffer({ memoryBufferSize, ...options });
    this.intervals = { wifi: wifiUploadInterval, mobile: mobileNetworkUploadInterval };
    this.networkInfo = networkInfo;
    this.started = this.start();
  }

  /** Everything else may be used only afterwards. */
  waitForReady() {
    return this.started;
  }

  async onEvent(event: AnalyticsEvent) {
    await this.buffer.putEvent(event);
  }

  /** Sends what waits, without waiting for the next time. */
  async tryFlushEvents() {
    // The time of the last upload stays as it is, so a flush does not put off the regular one.
    if (!(await this.networkInfo.isConnected())) return;
    await this.upload().catch((error: unknown) => console.warn('Error when flush events:', error));
  }

  async shutdown() {
    this.uploading.stop();
    await this.buffer.shutdown();
  }

  private async start() {
    await this.buffer.waitForReady();
    // Not awaited, so the channel is ready to take events before uploading begins.
    void sleep(FIRST_UPLOAD_MS).then(() => this.uploading.start());
  }

  private async uploadWhenDue() {
    if (!(await this.isDue())) return;
    await this.upload().catch((error: unknown) => console.warn('Error when upload:', error));
    // Also set after a failure, which therefore waits a whole interval before the next try.
    this.sinceUpload = stopwatch();
  }

  private async isDue() {
    const { intervals, networkInfo } = this;
    const waited = this.sinceUpload();
    // With 10 seconds for wifi and 30 for mobile, 12 seconds of waiting are enough on wifi only.
    // The network is not asked before an interval has passed.
    const isDue =
      (waited >= intervals.wifi && (await networkInfo.isWifi())) ||
      (waited >= intervals.mobile && (await networkInfo.isMobileNetwork()));
    return isDue && networkInfo.isConnected();
  }

  private async upload() {
    const udid = await phone.deviceId.getUDID();
    // The events stay in the buffer for a later upload.
    if (!udid) return console.warn('Cannot find udid, cancel this upload');
    if (!CONFIG.app_id) return console.warn('Cannot find app_id, cancel this upload');
    const path = `/apps/${CONFIG.app_id}/devices/${encodeURIComponent(udid)}/events`;

    // One upload sends at most 10 batches of 100, so 1000 events, and the rest waits. A request
    // that fails throws out of the loop, so no later batch overtakes the failed one.
    for (let requests = 0; requests < MOST_REQUESTS; requests++) {
      const read = await this.buffer.readEvents();
      if (!read.length) return;
      // Reading happens outside the lock, so `send` has to check the batch again once it holds it.
      await this.lock.executeWithLock(() => this.send(path, read), undefined, { lockExpire: LOCK_EXPIRE_MS });
    }
  }

  private async send(path: string, read: (AnalyticsEvent & { offset: number })[]) {
    // Another upload may have sent some of them meanwhile.
    const events = read.filter(({ offset }) => offset > (this.buffer.commitedOffset ?? 0));
    const last = events.at(-1);
    if (!last) return;
    await requestWithoutSession(path, { request: { method: 'POST', body: { events } } });
    // If the app ends between the request and this line, the same events go up again with the same
    // offsets.
    await this.buffer.commit(last.offset);
  }
}
