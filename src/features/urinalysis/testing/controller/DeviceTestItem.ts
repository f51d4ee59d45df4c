import { when } from 'mobx';

import { IconNames, type IconName } from '../../../../common/img/iconNames';
import { clock, stopwatch } from '../../../../ground/clock';
import { signOfStart, TIME_TO_BEGIN_MS } from '../../../toilets/signOfStart';
import type { HealthTestInfo, HealthTestRecord } from '../HealthTestRecord';
import type { DeviceTestModule } from './DeviceTestModule';
import { TestAvailability } from './TestAvailability';

/** One test that people can start. */
export abstract class DeviceTestItem extends TestAvailability {
  abstract readonly icon: IconName;
  abstract readonly samplingIcon: IconName;
  abstract readonly title: string;
  /** Seconds in which a test has to show up after its start. */
  readonly startTimeout = TIME_TO_BEGIN_MS / 1000;

  /** Completes when the toilet has begun it. */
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

  /** Completes when the server lists the test, which shows as being started at once. */
  async startTest() {
    const { testMgr } = this.module;
    const waited = stopwatch();
    const test = this.createInitTest();
    testMgr.initTest(test);
    const look = () => testMgr.refresh().then(() => this.module.isListed);
    // A phone that was put away can have slept through the whole test.
    const lookOn = () => signOfStart(testMgr.session, look, { timeoutMillis: TIME_TO_BEGIN_MS - waited() });
    // It can fail as soon as it is listed.
    const listed = when(() => this.module.isListed);
    try {
      await Promise.race([listed, this.start().then(() => lookOn().catch(() => undefined))]);
    } finally {
      listed.cancel();
      testMgr.removeInitTest(test.id);
    }
  }

  /** Stands in for the test until the server lists it. */
  createInitTest(): HealthTestInfo {
    const { testType } = this.module;
    const now = clock.dayjs().unix();
    return {
      id: `${this.device.id}-${testType}`,
      test_type: testType,
      test_provider: `device:${this.device.id}`,
      start_time: 0, // so that it gives way to all that the server lists
      start_params: {},
      end: false,
      status: { time: now, status: 'START', est_end_time: now + this.startTimeout },
    };
  }

  /** Whether a test of the module is one of this item. */
  protected extraTestFilter(_test: HealthTestRecord) {
    return true;
  }
}
