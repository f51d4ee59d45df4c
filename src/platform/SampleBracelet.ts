import { SimulatedBracelet } from './SimulatedBracelet';

const CONFIRM_MS = 1000;
const HOUR_MS = 3_600_000;

/** For emulators, beside which nobody wears one: it says yes by itself, and has always measured something. */
export class SampleBracelet extends SimulatedBracelet {
  override bind(mac: string) {
    super.bind(mac);
    setTimeout(() => this.confirm(), CONFIRM_MS);
  }

  override async syncData(mac: string) {
    const hours = (Date.now() - Number(this.handedOverAt ?? 0)) / HOUR_MS;
    if (hours >= 1) this.measureHour();
    if (hours >= 24) this.measureNight();
    await super.syncData(mac);
  }
}
