/*
 * Plays both the bracelet and its module: calls from the app change a few flags, and the answers
 * come back as events through the inherited `emit`. Binding takes `bind` and then `confirm`, but
 * the bracelet counts as served only once `setDevices` lists it. Readings pile up in `collected`
 * until `syncData` hands them over, which needs a bracelet that is both served and worn. `awaits`
 * is worked out from these same flags, so it cannot drift away from them.
 */
import type { BraceletEvent, BraceletModule, ServedBracelet } from './braceletModule';
import { SimulatedEvents } from './SimulatedEvents';

const REPORT_MS = 1000;
const HOUR = 3600;
const FIVE_MINUTES = 300;

type Data = { dataType: string } & Record<string, unknown>;

/** One bracelet, together with its maker's module. In a browser, people wear it on the phone page. */
export class SimulatedBracelet extends SimulatedEvents<BraceletEvent> implements BraceletModule {
  readonly deviceName = 'Band';
  readonly mac: string = 'C4:7C:8D:6A:21:F0';
  readonly deviceId: string = 'c47c8d6a21f0';
  /** Asked to synchronise, it never ends. */
  hangs = false;
  /** The settings that it was given. */
  readonly configs: unknown[] = [];
  /** When it last handed over readings. */
  handedOverAt?: Date;
  /** What it has measured and not handed over yet. */
  private collected: Data[] = [];
  private isServed = false;
  private isAsking = false;
  private isOnWrist = true;
  private search_?: ReturnType<typeof setInterval>;

  get isWorn() {
    return this.isOnWrist;
  }

  /** What it waits for. */
  get awaits() {
    // The order decides: off the wrist it reports `wrist` even while a binding question is still
    // open.
    if (!this.isWorn) return 'wrist';
    if (this.isAsking) return 'confirmation';
    if (!this.isServed) return 'binding';
    return this.collected.length ? 'sync' : 'readings';
  }

  /** Somebody puts it on, or takes it off. */
  wear(isWorn: boolean) {
    this.isOnWrist = isWorn;
    if (this.isServed) this.tellStatus();
  }

  /** The wearer says yes to the phone that wants to bind it. */
  confirm() {
    if (!this.isAsking) return;
    this.isAsking = false;
    const { deviceId, mac } = this;
    const deviceInfo = { deviceId, deviceType: 'lz_bracelet', mac, sn: 'LZ20250017' };
    this.emit('bindStateChange', { bindState: 'BIND_SUCCESS', mac, deviceInfo });
  }

  /**
   * `now` is in seconds. With 10000 the hour starts at 6400, and its 12 samples lie 300 apart, the
   * last at 9700.
   */
  measureHour(now = Date.now() / 1000) {
    const startTime = Math.floor(now) - HOUR;
    const samples = Array.from({ length: HOUR / FIVE_MINUTES }, (_, index) => index);
    this.collect({
      dataType: 'heartRates',
      startTime,
      offset: FIVE_MINUTES,
      heartRates: samples.map((index) => 68 + ((index * 5) % 11)),
    });
    this.collect({
      dataType: 'bloodOxygen',
      list: samples.map((index) => ({ timestamp: startTime + index * FIVE_MINUTES, bloodOxygen: 96 + (index % 3) })),
    });
  }

  measureNight(now = Date.now() / 1000) {
    const awakeTime = Math.floor(now);
    const sleepTime = awakeTime - 8 * HOUR;
    const list = Array.from({ length: 8 }, (_, index) => ({
      depth: index % 2 ? 3 : 2,
      duration: 60,
      startTime: sleepTime + index * HOUR,
      endTime: sleepTime + (index + 1) * HOUR,
    }));
    // Four of the eight sections have each depth, and 4 × 60 gives 240, so these totals must
    // change together with the list.
    const durations = { deepDuration: 240, lightDuration: 240, awakeDuration: 0 };
    this.collect({ dataType: 'sleepReport', sleepTime, awakeTime, ...durations, awakeTimes: 0, sleepScore: 86, list });
  }

  collect(data: Data) {
    this.collected.push(data);
  }

  start() {}

  search() {
    // Without this, a second search would overwrite the timer's handle and the first timer could
    // no longer be stopped.
    this.stopSearch();
    this.search_ = setInterval(() => {
      const { deviceName, mac } = this;
      if (this.isWorn) this.emit('findDevice', { deviceName, deviceType: 'lz_bracelet', mac, rssi: -58 });
    }, REPORT_MS);
  }

  stopSearch() {
    clearInterval(this.search_);
  }

  bind(mac: string) {
    // An address of another bracelet, or a bare wrist, also withdraws a question that was still
    // open, and no event tells of it.
    this.isAsking = this.isWorn && mac === this.mac;
    if (this.isAsking) this.emit('bindStateChange', { bindState: 'AWAIT_USER_CONFIRM', mac });
  }

  unbind(mac: string) {
    if (mac === this.mac) this.isServed = false;
  }

  /**
   * The list replaces the former one: if this bracelet is missing from it, or the list is empty,
   * it is no longer served.
   */
  setDevices(bracelets: readonly ServedBracelet[]) {
    this.isServed = bracelets.some(({ mac }) => mac === this.mac);
    if (this.isServed) this.tellStatus();
  }

  removeDevices() {
    this.isServed = false;
  }

  async syncData(mac: string) {
    if (this.hangs) await new Promise(() => {});
    if (!this.isServed || !this.isWorn || mac !== this.mac) throw new Error('The bracelet is not connected');
    const handedOver = this.collected;
    // Emptied before the events go out, so what a listener collects meanwhile waits for the next
    // call. A call refused above leaves the readings where they are.
    this.collected = [];
    if (handedOver.length) this.handedOverAt = new Date();
    handedOver.forEach((data) => this.emit('receiveData', { deviceId: this.deviceId, data }));
  }

  async updateConfig(_mac: string, config: unknown) {
    this.configs.push(config);
  }

  private tellStatus() {
    const { deviceId } = this;
    this.emit('connectStatusChange', { deviceId, data: { connectStatus: this.isWorn ? 'CONNECTED' : 'DISCONNECTED' } });
    if (this.isWorn) this.emit('batteryStatusChange', { deviceId, data: { batteryPercentage: 80, isCharging: false } });
  }
}
