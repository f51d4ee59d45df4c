import { action, makeObservable, observable, observableRef } from 'mobx';

import { DiscoveredToiletRemoteControllerDevice } from '../../../bluetooth/devices/DiscoveredToiletRemoteControllerDevice';
import { Steps } from '../../../bluetooth/procedures/Steps';
import { tipsFor, type Tips } from '../../../bluetooth/procedures/tipsFor';
import type { ToiletRemoteControllerConnection } from '../../../bluetooth/ToiletRemoteControllerConnection';

type Status = 'connecting' | 'progress' | 'succeed' | 'failed';

/** One attempt to get something done with a fingerprint reader near the phone. Whoever tries again makes a new one. */
export abstract class ReaderProcedure {
  status: Status = 'connecting';
  /** What people can do after a failure. */
  error: Tips | null = null;

  protected readonly steps = new Steps();
  private readonly discovery = DiscoveredToiletRemoteControllerDevice.createDiscovery();
  private connection?: ToiletRemoteControllerConnection;

  /** `attempt` is what people read when it does not work and nothing more is known. */
  constructor(private readonly attempt: string) {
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

  /** People press the reader's button as soon as they are asked to, which can be before anybody knows which reader it is. */
  protected listen() {
    this.discovery.scan().catch((error: unknown) => console.error('ScanError', error));
  }

  protected findReader(isWanted?: (reader: DiscoveredToiletRemoteControllerDevice) => boolean) {
    return this.steps.find(this.discovery, isWanted ?? (() => true), '未找到指纹识别仪');
  }

  protected async connect(reader: DiscoveredToiletRemoteControllerDevice) {
    const connection = (this.connection = await this.steps.connect(reader));
    await this.steps.run(() => connection.start());
    return connection;
  }

  private letGo() {
    this.connection?.disconnect();
    this.discovery.stopScan();
  }

  private fail(error: unknown) {
    this.status = 'failed';
    this.error = tipsFor(error, this.attempt);
  }
}
