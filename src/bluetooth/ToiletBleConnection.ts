import { listOf, number, recordOf, text, type Read, type Reader } from '../ground/readers';
import { BleCommandDevice } from './BleCommandDevice';
import type { BleConnection } from './BleConnection';
import { BleDeviceOperationError } from './errors';

const commands = { deviceInfo: 1, wifiStatus: 2, wifiList: 3, configureWifi: 4, urinalysis: 5, ecg: 6 };

const deviceInfo = recordOf({ id: text }, { bindCode: text });
const wifiStatus = recordOf({}, { essid: text, ip: text });
const wifiList = listOf(recordOf({ ssid: text }, { encrypted: number, encryptionType: text, quality: number }));
const refusal = recordOf({}, { message: text });

/** `id` is the toilet's at the server. */
export type ToiletBleDeviceInfo = Read<typeof deviceInfo>;
/** Both are there once the toilet has joined a network. */
export type WifiStatus = Read<typeof wifiStatus>;
/** `encrypted` is 0 for an open network; a higher `quality` means a stronger signal. */
export type WifiNetwork = Read<typeof wifiList>[number];

interface UrinalysisTrigger {
  uid: string;
  /** The toilet's `authCode`. */
  code: string;
  /** These three as the server gave them for the same start. */
  actionId?: string;
  threadId?: string;
  healthTestId?: string;
  dipstickType?: string;
  boxIndex?: number;
  reportTypes?: string[];
}

/** What a toilet can be told from beside it. `start` comes first, `disconnect` last. */
export class ToiletBleConnection {
  private readonly device: BleCommandDevice;

  constructor(readonly connection: BleConnection) {
    this.device = new BleCommandDevice(connection);
  }

  get disconnected() {
    return this.device.disconnected;
  }

  start() {
    return this.device.start();
  }

  disconnect() {
    this.device.disconnect();
  }

  getDeviceInfo() {
    return this.ask(commands.deviceInfo, deviceInfo);
  }

  getWifiStatus() {
    return this.ask(commands.wifiStatus, wifiStatus);
  }

  getWifiList() {
    return this.ask(commands.wifiList, wifiList);
  }

  /** Completes when the toilet has taken the settings, which is before it has joined. */
  async configureWifi(ssid: string, password: string, encryptionType: string) {
    await this.tell(commands.configureWifi, { ssid, password, encryptionType });
  }

  async triggerUrinalysis(trigger: UrinalysisTrigger) {
    await this.tell(commands.urinalysis, trigger);
  }

  /** Takes every field of the server's answer to the same start, too. */
  async triggerEcg(trigger: { uid: string; code: string; [field: string]: unknown }) {
    await this.tell(commands.ecg, trigger);
  }

  private async ask<Answer>(command: number, read: Reader<Answer>) {
    const answer = read(await this.tell(command));
    if (answer === undefined) throw new BleDeviceOperationError('无法识别设备返回的数据');
    return answer;
  }

  private async tell(command: number, request: object = {}) {
    const { status, data } = await this.device.requestForResponse(command, bytesOf(request));
    const answer = recordIn(data);
    if (status) throw new BleDeviceOperationError(refusal(answer)?.message || '设备操作失败', status);
    return answer;
  }
}

const bytesOf = (record: object) => [...new TextEncoder().encode(JSON.stringify(record))];

function recordIn(bytes: readonly number[]): unknown {
  try {
    return JSON.parse(new TextDecoder().decode(Uint8Array.from(bytes)));
  } catch {
    return undefined;
  }
}
