import { action, makeObservable, observable, observableRef } from 'mobx';

import { DiscoveredToiletRemoteControllerDevice } from '../../../../bluetooth/devices/DiscoveredToiletRemoteControllerDevice';
import { Steps } from '../../../../bluetooth/procedures/Steps';
import type { Tips } from '../../../../bluetooth/procedures/tipsFor';
import type { ToiletRemoteControllerConnection } from '../../../../bluetooth/ToiletRemoteControllerConnection';

type Status = 'connecting' | 'progress' | 'succeed' | 'failed' | 'stopped';

/** One attempt to get something done with a fingerprint reader near the phone. Whoever tries again makes a new one. */
export abstract class ReaderProcedure<Problem = Tips> {
  status: Status = 'connecting';
  /** What people read after a failure. */
  error: Problem | null = null;

  protected readonly steps = new Steps();
  private readonly discovery = DiscoveredToiletRemoteControllerDevice.createDiscovery();
  private connection?: ToiletRemoteControllerConnection;

  constructor(private readonly explain: (error: unknown) => Problem) {
    makeObservable<this, 'setStatus' | 'fail'>(this, {
      status: observable,
      error: observableRef,
      setStatus: action,
      fail: action,
    });
  }

  protected abstract execute(): Promise<void>;

  /** Never fails: what came of it is in `status` and `error`. */
  async start() {
    try {
      await this.execute();
      this.setStatus('succeed');
    } catch (error) {
      this.fail(error);
    } finally {
      this.letGo();
    }
  }

  /** The person has left. From now on the reader hears nothing more. */
  stop() {
    this.steps.stop();
    this.letGo();
  }

  protected setStatus(status: Status) {
    this.status = status;
  }

  protected fail(error: unknown) {
    this.status = 'failed';
    this.error = this.explain(error);
  }

  /** People press the reader's button as soon as they are asked to, which can be before anybody knows which reader it is. */
  protected listen() {
    this.discovery.search();
  }

  protected findReader(
    isWanted: (reader: DiscoveredToiletRemoteControllerDevice) => boolean = () => true,
    problem = '未找到指纹识别仪',
  ) {
    return this.steps.find(this.discovery, isWanted, problem);
  }

  protected async connect(reader: DiscoveredToiletRemoteControllerDevice) {
    const connection = (this.connection = await this.steps.connect(reader));
    await this.steps.run(() => connection.start());
    return connection;
  }

  /** Tells the reader which toilet it belongs to. */
  protected async pair(reader: DiscoveredToiletRemoteControllerDevice, toiletAddress = '') {
    const connection = await this.connect(reader);
    this.setStatus('progress');
    const bytes = this._macAddressToBytes(toiletAddress);
    await this.steps.run(() => connection.pairing(bytes));
  }

  private _macAddressToBytes(address: string) {
    const bytes = address.split(':').map((part) => (/^[\da-f]+$/i.test(part) ? parseInt(part, 16) : NaN));
    if (bytes.length !== 6 || !bytes.every((byte) => byte <= 0xff)) throw new Error('设备蓝牙格式错误');
    return bytes;
  }

  private letGo() {
    this.connection?.disconnect();
    this.discovery.stopScan();
  }
}
