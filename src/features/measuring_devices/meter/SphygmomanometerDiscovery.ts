/*
 * Searches for blood-pressure meters to add, and gives each its Bluetooth name as id, the name by
 * which a measuring session later finds it again.
 */
import { DiscoveredSphygmomanometer } from '../../../bluetooth/devices/DiscoveredSphygmomanometer';
import { BleTPDiscovery } from '../adding/BleTPDiscovery';

export class SphygmomanometerDiscovery extends BleTPDiscovery<DiscoveredSphygmomanometer> {
  readonly deviceName = '血压仪';
  override readonly tips = '请靠近血压仪并点亮血压仪屏幕';
  protected readonly discovery = DiscoveredSphygmomanometer.createDiscovery();

  protected describe({ bluetoothName, deviceName }: DiscoveredSphygmomanometer) {
    return { id: bluetoothName, name: deviceName };
  }
}
