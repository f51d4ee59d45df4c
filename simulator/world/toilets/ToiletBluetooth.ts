import { CommandDevice, type CommandAnswer } from '../bluetooth/CommandDevice';
import type { Toilet } from './Toilet';

const commands = { deviceInfo: 1, wifiStatus: 2, wifiList: 3, configureWifi: 4, urinalysis: 5, ecg: 6 };
type Command = keyof typeof commands;

interface Network {
  ssid: string;
  /** Empty for an open one. */
  password: string;
  encryptionType: string;
  /** Up to 100. */
  quality: number;
}

interface Trigger {
  test: 'urinalysis' | 'ecg';
  code?: unknown;
  boxIndex?: number;
  actionId?: string;
  [field: string]: unknown;
}

const bytesOf = (answer: object) => [...Buffer.from(JSON.stringify(answer))];
const done = (answer: object = {}): CommandAnswer => ({ status: 0, data: bytesOf(answer) });
/** How a toilet says no, in words for people. */
export const refusal = (message: string): CommandAnswer => ({ status: 1, data: bytesOf({ message }) });

/** The side that a toilet shows to a phone next to it. It is the same toilet as the server's, in the same state. */
export class ToiletBluetooth extends CommandDevice<Command> {
  isNear = true;
  /** Some do not say which toilet they are. */
  namesItself = true;
  /** Those that it sees. */
  networks: Network[] = [
    { ssid: 'HOME-5G', password: '12345678', encryptionType: 'wpa2', quality: 86 },
    { ssid: 'HOME', password: '12345678', encryptionType: 'wpa2', quality: 74 },
    { ssid: '楼下咖啡', password: '', encryptionType: 'none', quality: 41 },
    { ssid: 'TP-LINK_0412', password: 'unknown to us', encryptionType: 'wpa2', quality: 23 },
  ];
  joiningMillis = 3000;
  /** The test starts that it has taken, oldest first. */
  readonly triggers: Trigger[] = [];
  private isPowered = true;

  constructor(private readonly toilet: Toilet) {
    super(commands);
  }

  get address() {
    return this.toilet.state.status.ble?.mac ?? '';
  }

  get advertisement() {
    if (!this.isOn || !this.isNear) return undefined;
    return { name: this.namesItself ? `kyv-${this.toilet.state.serial_number}` : 'kyv-TD', advertising: {} };
  }

  get isOn() {
    return this.isPowered;
  }

  /** It finds back into the network that it knows. */
  set isOn(on) {
    this.isPowered = on;
    this.toilet.state.network_disconnected = !on || !this.toilet.state.status.network?.essid;
  }

  protected async carryOut(command: Command, data: readonly number[]) {
    const request = JSON.parse(String(Buffer.from(data)));
    const { id, bindCode, state } = this.toilet;
    const { essid = '', ip = '' } = (!state.network_disconnected && state.status.network) || {};
    if (command === 'deviceInfo') return done({ id, bindCode });
    if (command === 'wifiStatus') return done({ essid, ip: ip && (await this.toilet.service.address()) });
    if (command === 'wifiList')
      return done(this.networks.map(({ password, ...seen }) => ({ ...seen, encrypted: password ? 1 : 0 })));
    if (command === 'configureWifi') return this.join(request);
    return this.start({ test: command, ...request });
  }

  /** With a wrong name or password it goes on trying for ever. */
  private join({ ssid, password }: Network) {
    const isRight = this.networks.some((network) => network.ssid === ssid && network.password === password);
    const joined = () => {
      const { state } = this.toilet;
      state.status.network = { ...state.status.network, essid: ssid, ip: '192.168.1.57' };
      state.network_disconnected = false;
    };
    if (isRight) setTimeout(joined, this.joiningMillis).unref();
    return done();
  }

  private start(trigger: Trigger) {
    if (!trigger.code || trigger.code !== this.toilet.state.status.auth_code) return refusal('授权码错误');
    const { test: type, uid, boxIndex, actionId, healthTestId, health_test_id = healthTestId } = trigger;
    const id = String(health_test_id);
    const reason = this.toilet.refusalOf(id, type);
    if (reason) return refusal(reason);
    this.triggers.push(trigger);
    const item = this.toilet.itemFor(trigger.reportTypes, trigger.dipstickType);
    this.toilet.begin({ id, uid: String(uid), type, boxIndex, actionId, item });
    return done();
  }
}
