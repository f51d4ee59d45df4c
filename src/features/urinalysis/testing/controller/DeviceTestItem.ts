import { when } from 'mobx';

import { IconNames, type IconName } from '../../../../common/img/iconNames';
import { clock, CLOCK_DOUBT, stopwatch } from '../../../../ground/clock';
import { signOfStart, TIME_TO_BEGIN_MS } from '../../../toilets/signOfStart';
import { hasReport, type SentStart } from '../../lastStart';
import type { HealthTestInfo, HealthTestRecord } from '../HealthTestRecord';
import { DeviceStartTestTimeoutError, lastStart } from '../startOnToilet';
import type { DeviceTestModule } from './DeviceTestModule';
import { TestAvailability } from './TestAvailability';

/** So long after the end of a test its report can come. */
const TIME_TO_REPORT_MS = 20_000;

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
    const { testMgr, testType } = this.module;
    const waited = stopwatch();
    const start = { at: clock.now() };
    const test = this.createInitTest();
    testMgr.initTest(test);
    const look = () => testMgr.refresh().then(() => this.module.isListed);
    // Only a phone that has slept can have missed the test, and waits for what it leaves.
    const timeToReport = () => Math.min(waited() - TIME_TO_BEGIN_MS, TIME_TO_REPORT_MS);
    const hasBegun = async () =>
      (await signOfStart(testMgr.session, look, { timeoutMillis: TIME_TO_BEGIN_MS - waited() })) ??
      signOfStart(testMgr.session, () => this.isOver(start), { timeoutMillis: timeToReport() });
    const begins = async () => {
      await this.start().catch((error: unknown) => {
        // Whoever has slept can still hear of the test.
        if (!(error instanceof DeviceStartTestTimeoutError)) throw error;
      });
      // Without an answer nobody can say that it has failed.
      if (await hasBegun().catch(() => true)) return;
      // The toilet can still begin, and people should not use up a second chip then.
      await lastStart(this.device, testType).keep(start);
      throw new DeviceStartTestTimeoutError();
    };
    // It can fail as soon as it is listed.
    const listed = when(() => this.module.isListed);
    try {
      await Promise.race([listed, begins()]);
    } finally {
      listed.cancel();
      testMgr.removeInitTest(test.id);
    }
  }

  /** A phone that was put away can have slept through the whole test, which leaves a report, or word of what went wrong. */
  private async isOver(start: SentStart) {
    const { device, testType } = this.module;
    if (await hasReport(start, device.session, testType)) return true;
    await device.reload();
    return (device.latestTestError?.time ?? 0) > start.at / 1000 - CLOCK_DOUBT;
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
