import type { FeatureBundle } from '../../navigation/Hooks';
import { phone } from '../../platform/phone';
import { LZManager } from './bracelet/LZManager';
import { serveBracelets } from './bracelet/serveBracelets';
import type { TPDeviceManager } from './TPDeviceManager';

let inFront: TPDeviceManager | null = null;
let endService = () => {};

/**
 * Starts and stops the measuring devices with the account that shows: in this order, however late their list comes. Their
 * screens stand beside those of the toilets.
 */
export const MeasuringDevicesBundle: FeatureBundle = {
  onAppCreate() {
    LZManager.start();
    phone.fatScales.start();
  },

  onUserSpaceDidForeground({ tpDeviceManager }) {
    inFront = tpDeviceManager;
    void tpDeviceManager.waitForInit().then(() => {
      tpDeviceManager.startDevices();
      if (inFront !== tpDeviceManager) return;
      endService();
      endService = serveBracelets(tpDeviceManager);
    });
  },

  onUserSpaceWillBackground({ tpDeviceManager }) {
    if (inFront === tpDeviceManager) {
      inFront = null;
      endService();
    }
    void tpDeviceManager.waitForInit().then(() => tpDeviceManager.stopDevices());
  },
};
