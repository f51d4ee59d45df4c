import { when } from 'mobx';

import { DiscoveredToiletDevice } from '../../../../bluetooth/devices/DiscoveredToiletDevice';
import type { ToiletBleConnection } from '../../../../bluetooth/ToiletBleConnection';
import { IconNames, type IconName } from '../../../../common/img/iconNames';
import { TimeoutError } from '../../../../ground/async';
import { clock } from '../../../../ground/clock';
import { unlessRefused } from '../../../../ground/requests';
import { signOfStart, TIME_TO_BEGIN_MS } from '../../../toilets/signOfStart';
import type { HealthTestInfo, HealthTestRecord } from '../HealthTestRecord';
import { earliestStart } from '../queryTests';
import type { DeviceTestModule } from './DeviceTestModule';
import { TestAvailability } from './TestAvailability';

/** The toilet was told to start, but nobody has heard of a test. */
export class DeviceStartTestTimeoutError extends TimeoutError {
  override name = 'DeviceStartTestTimeoutError';

  constructor() {
    super('device timeout');
  }
}

/** One test that people can start. */
export abstract class DeviceTestItem extends TestAvailability {
  abstract readonly icon: IconName;
  abstract readonly samplingIcon: IconName;
  abstract readonly title: string;
  /** Seconds in which a test has to show up after its start. */
  readonly startTimeout = TIME_TO_BEGIN_MS / 1000;

  /** Tells the server to start it, and completes when it has answered. */
  protected abstract start(): Promise<unknown>;

  constructor(readonly module: DeviceTestModule) {
    super();
  }

  get device() {
    return this.module.device;
  }

  /** The phases of a test, in their order. */
  get statusList() {
    return [
      { status: 'START', name: '准备', icon: IconNames.START_2 },
      { status: 'SAMPLING', name: '收集', icon: this.samplingIcon },
      { status: 'ANALYSIS', name: '分析', icon: IconNames.SEARCH },
    ];
  }

  /** The one that began last. Of two that began together, the server's comes first. */
  get currentTest() {
    return this.module.tests
      .filter((test) => this.extraTestFilter(test))
      .reduce<HealthTestRecord | null>((last, test) => (last && last.startTime >= test.startTime ? last : test), null);
  }

  /**
   * Completes when the server lists the test, whatever became of the answer to the start. It shows as being started at
   * once.
   */
  async startTest() {
    const { testMgr } = this.module;
    const test = this.createInitTest();
    testMgr.initTest(test);
    const listed = when(() => this.isListed);
    try {
      await Promise.race([listed, this.startInVain()]);
    } finally {
      listed.cancel();
      testMgr.removeInitTest(test.id);
    }
  }

  /** Fails when the server refuses the start, or when there was time enough for the test to show up. */
  private async startInVain() {
    await this.start().catch(unlessRefused);
    const look = () => this.module.testMgr.refresh().then(() => this.isListed);
    const hasBegun = await signOfStart(this.session, look, { timeoutMillis: this.startTimeout * 1000 });
    if (!hasBegun) throw new DeviceStartTestTimeoutError();
  }

  /** What is being started gives way to the test of the server. */
  private get isListed() {
    return !this.currentTest?.isInitTest;
  }

  /** Stands in for the test until the server lists it. */
  createInitTest(): HealthTestInfo {
    const { testType } = this.module;
    const now = clock.dayjs().unix();
    return {
      id: `${this.device.id}-${testType}`,
      test_type: testType,
      test_provider: `device:${this.device.id}`,
      start_time: earliestStart(),
      start_params: {},
      end: false,
      status: { time: now, status: 'START', est_end_time: now + this.startTimeout },
    };
  }

  /** Whether a test of the module is one of this item. */
  protected extraTestFilter(_test: HealthTestRecord) {
    return true;
  }

  /**
   * The server may not reach the toilet, but the phone may be right beside it. The toilet takes whichever start comes
   * first, so it does not matter whether this one arrives.
   */
  protected startOverBluetooth(trigger: (toilet: ToiletBleConnection, caller: { uid: string; code: string }) => Promise<void>) {
    const { authCode } = this.device;
    if (authCode) void this.connect((toilet) => trigger(toilet, { uid: this.session.uid, code: authCode }));
  }

  private async connect(trigger: (toilet: ToiletBleConnection) => Promise<void>) {
    let toilet: ToiletBleConnection | undefined;
    try {
      toilet = await DiscoveredToiletDevice.connectDevice(this.device, this.session.kvStore, { seconds: this.startTimeout });
      await toilet.start();
      if (!this.session.ended) await trigger(toilet);
    } catch (error) {
      console.warn(`Failed to ble trigger ${this.module.testType}`, error);
    } finally {
      toilet?.disconnect();
    }
  }

  private get session() {
    return this.module.testMgr.session;
  }
}
