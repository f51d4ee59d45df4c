import { action, computed, makeObservable, observable } from 'mobx';

import { BleDiscovery } from '../../../bluetooth/BleDiscovery';
import { clock } from '../../../ground/clock';
import { rounded } from '../../../ground/rounded';
import type { Advertisement } from '../../../platform/bluetooth';
import { isHuman } from '../isHuman';
import { Reading } from '../measuring/Reading';
import { CONNECTION_STATUS_TEXT, TPDeviceConnection } from '../measuring/TPDeviceConnection';
import { TSECFatScaleAdvertisement } from './TSECFatScaleAdvertisement';

const SEARCH_SECONDS = 20;
/** How long the scale counts as there after it was heard. */
const PATIENCE = { stable: 25, unstable: 10 };
/** No scale calls out a weighing for longer. */
const CALLED_OUT_MINUTES = 5;

/** Listens to one scale. */
export class TSECFatScaleConnection extends TPDeviceConnection {
  /** What was taken from each scale. A weighing is called out for a while, and none may count again in a later session. */
  private static readonly lastDataIds = new Map<string, number>();

  readonly name = '体脂秤';
  private wasHeard = false;
  private readonly scanner = new BleDiscovery({
    filter: ({ json }) => {
      if (TSECFatScaleAdvertisement.isScaleData(json)) this.hear(json);
      return false;
    },
  });

  constructor(device: TPDeviceConnection['device']) {
    super(device);
    makeObservable<this, 'wasHeard' | 'hear'>(this, {
      wasHeard: observable,
      connectStatus: computed,
      start: action,
      hear: action,
    });
  }

  get connectStatus() {
    if (!this.scanner.scanning) return CONNECTION_STATUS_TEXT.disconnected;
    return this.wasHeard ? CONNECTION_STATUS_TEXT.connected : CONNECTION_STATUS_TEXT.init;
  }

  start() {
    this.onClearData();
    if (!this.scanner.scanning) this.wasHeard = false;
    this.scanner.search({ seconds: SEARCH_SECONDS });
  }

  stop() {
    this.scanner.stopScan();
  }

  private hear(advertisement: Advertisement) {
    const { mac, dataId, isStable, weight, resistance } = new TSECFatScaleAdvertisement(advertisement);
    const { lastDataIds } = TSECFatScaleConnection;
    if (mac !== this.device.mac || lastDataIds.get(mac) === dataId) return;
    // An empty scale says 0. A damaged frame must not use up the id of the sound one.
    if (weight && !isHuman('Weight', weight)) return;
    lastDataIds.set(mac, dataId);
    this.wasHeard = true;
    this.scanner.search({ seconds: isStable ? PATIENCE.stable : PATIENCE.unstable });
    if (!isStable || !weight || this.modal_result || this.latest_result) return;
    // The scale counts its weighings anew now and then, so an equal one is the same only while it can still be called out.
    const markOf = (minutesAgo: number) =>
      [clock.dayjs().subtract(minutesAgo, 'minute').format('YYYY-MM-DD HH'), dataId, weight, resistance].join(' ');
    // A damaged resistance costs only the body fat, as shoes do.
    const extraData = { resistance: isHuman('resistance', resistance) ? resistance : 0 };
    const reading = new Reading([{ id: 'Weight', name: '体重', value: rounded(weight, 1), unit: 'kg' }], extraData);
    this.take(reading, markOf(0), markOf(CALLED_OUT_MINUTES));
  }
}
