import { compareStructural, reaction } from 'mobx';

import type { TPDeviceManager } from '../TPDeviceManager';
import { LZDevice } from './LZDevice';
import { LZManager } from './LZManager';

/** Hands the account's bracelets to their module, now and when there are others. Gives back what ends this. */
export const serveBracelets = (manager: TPDeviceManager) =>
  reaction(
    () =>
      manager.tpDevices
        .filter((device) => device instanceof LZDevice)
        .map(({ mac = '', type, id }) => ({ mac, deviceType: type, deviceId: id })),
    (bracelets) => LZManager.setDevices(bracelets),
    { fireImmediately: true, equals: compareStructural },
  );
