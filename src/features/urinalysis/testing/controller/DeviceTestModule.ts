import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import type { HealthTestManager } from '../HealthTestManager';
import type { DeviceTestItem } from './DeviceTestItem';
import { EcgTestItem } from './EcgTestItem';
import { statesOf, TestAvailability } from './TestAvailability';
import { UrinalysisTestItem } from './UrinalysisTestItem';

const CAN_TEST = 20;

/** The part of a toilet that makes one type of test. */
export abstract class DeviceTestModule extends TestAvailability {
  abstract readonly testType: 'urinalysis' | 'ecg';
  abstract get isWorking(): boolean;
  abstract createTestItems(): DeviceTestItem[];

  constructor(
    readonly device: ToiletDevice,
    readonly testMgr: HealthTestManager,
  ) {
    super();
  }

  /** Of this toilet and type, also those that are just being started. */
  get tests() {
    return this.testMgr.tests.filter(
      ({ testProvider, testType }) => testProvider === `device:${this.device.id}` && testType === this.testType,
    );
  }

  get hasTestsInProgress() {
    return this.tests.some(({ end }) => !end);
  }

  /** The server knows of a test that runs. */
  get isListed() {
    return this.tests.some(({ end, isInitTest }) => !end && !isInitTest);
  }

  /** For a module that people have switched off. */
  protected off(text: string) {
    return { text, navigation: { text: '去开启', screen: 'DeviceInfo', params: { device: this.device } } } as const;
  }
}

export class UrinalysisTestModule extends DeviceTestModule {
  readonly testType = 'urinalysis';

  get states() {
    const { urinalysisEnable, trashFull, trashUnmounted, waterPressure, doorClosed, isInit, isWorking, info } = this.device;
    const workState = info.status?.work_state ?? CAN_TEST;
    return statesOf(
      !urinalysisEnable && this.off('尿检关'),
      trashFull && { text: '回收盒已满' },
      trashUnmounted && { text: '无回收盒' },
      !waterPressure && { text: '水压不足' },
      !doorClosed && { text: '仓门未关闭' },
      !isInit && !isWorking && workState !== CAN_TEST && { text: '不可用' },
    );
  }

  get isWorking() {
    return this.device.isWorking || this.device.isStarting || this.hasTestsInProgress;
  }

  /** One for each chip. A test names its slot by the place among all. */
  createTestItems() {
    return this.device.slots.flatMap(({ is_trash }, index) => (is_trash ? [] : new UrinalysisTestItem(this, index)));
  }
}

export class EcgTestModule extends DeviceTestModule {
  readonly testType = 'ecg';

  get states() {
    const { enable, status } = this.device.ecgModule ?? {};
    return statesOf(!enable && this.off('生物电关'), status === 'UNKNOWN' && { text: '模块故障' });
  }

  get isWorking() {
    return this.device.ecgModule?.status === 'WORKING' || this.hasTestsInProgress;
  }

  createTestItems() {
    return [new EcgTestItem(this)];
  }
}
