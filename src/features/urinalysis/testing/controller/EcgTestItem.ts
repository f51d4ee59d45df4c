import { IconNames } from '../../../../common/img/iconNames';
import { startEcg } from '../startOnToilet';
import { DeviceTestItem } from './DeviceTestItem';

export class EcgTestItem extends DeviceTestItem {
  readonly title = '生物电检测';
  readonly icon = IconNames.ECG_2;
  readonly samplingIcon = IconNames.ECG_2;

  get states() {
    return this.module.states;
  }

  protected start() {
    return startEcg(this.device);
  }
}
