import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import type { HealthTestManager } from '../HealthTestManager';
import type { DeviceTestItem } from './DeviceTestItem';
import { EcgTestModule, UrinalysisTestModule, type DeviceTestModule } from './DeviceTestModule';
import { TestAvailability, type TestState } from './TestAvailability';

/** What one toilet can test now, or why it cannot. Its slots and modules are those that it had in the beginning. */
export class DeviceTestController extends TestAvailability {
  readonly modules: readonly DeviceTestModule[];
  readonly testItems: readonly DeviceTestItem[];

  constructor(
    readonly device: ToiletDevice,
    testMgr: HealthTestManager,
  ) {
    super();
    const urinalysis = new UrinalysisTestModule(device, testMgr);
    this.modules = device.ecgModule ? [urinalysis, new EcgTestModule(device, testMgr)] : [urinalysis];
    this.testItems = this.modules.flatMap((module) => module.createTestItems());
  }

  /** Something keeps people from a test, if only that somebody else is on the toilet. */
  get isBlocked(): boolean {
    const isTaken = this.modules.some(({ isWorking, hasTestsInProgress }) => isWorking && !hasTestsInProgress);
    return isTaken || ![this, ...this.testItems].every(({ available }) => available);
  }

  /** Without a network, nobody knows the rest. */
  get states(): TestState[] {
    const { device } = this;
    if (device.networkDisconnected) {
      return [{ text: '网络断开', navigation: { text: '查看详情', screen: 'DeviceNetworkHelp' } }];
    }
    if (device.deviceFault) {
      return [{ text: '设备故障', navigation: { text: '查看详情', screen: 'DeviceFaultHelp', params: { device } } }];
    }
    return device.isInit ? [{ text: '正在初始化' }] : [];
  }
}
