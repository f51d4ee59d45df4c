import { IconNames } from '../../../../common/img/iconNames';
import { DeviceTestItem } from './DeviceTestItem';

export class EcgTestItem extends DeviceTestItem {
  readonly title = '生物电检测';
  readonly icon = IconNames.ECG_2;
  readonly samplingIcon = IconNames.ECG_2;

  get states() {
    return this.module.states;
  }

  protected async start() {
    const answer = await this.device.triggerEcg();
    this.startOverBluetooth((toilet, caller) => toilet.triggerEcg({ ...caller, ...answer }));
  }
}
