/*
 * Searches for scales by what they call out. The filter lets only their weighing frames through,
 * and each is then parsed for its address, which becomes the id.
 */
import { BleDiscovery } from '../../../bluetooth/BleDiscovery';
import { BleTPDiscovery } from '../adding/BleTPDiscovery';
import { TSECFatScaleAdvertisement } from './TSECFatScaleAdvertisement';

/** Hears every scale that somebody steps on. */
export class TSECFatScaleDiscovery extends BleTPDiscovery<TSECFatScaleAdvertisement> {
  readonly deviceName = '体脂秤';
  override readonly tips = '请靠近并踩亮体脂秤';
  protected readonly discovery = new BleDiscovery({
    filter: ({ json }) => TSECFatScaleAdvertisement.isScaleData(json),
    transform: ({ json }) => new TSECFatScaleAdvertisement(json),
  });

  protected describe({ mac }: TSECFatScaleAdvertisement) {
    // C8:B:12:34:56:78 is shown with 5678 at the end.
    return { id: mac, name: `体脂秤 ${mac.split(':').slice(-2).join('')}`, bindInfo: { mac } };
  }
}
