import type { DeviceManager } from './DeviceManager';

const PAUSE_MS = 5000;

/** For what was set over Bluetooth: the server hears of it from the toilet, a little later. */
export function reloadDevicesSoon(deviceManager: DeviceManager) {
  setTimeout(() => {
    deviceManager.fetchDevices().catch((error: unknown) => console.warn('Cannot read what the toilet has changed', error));
  }, PAUSE_MS);
}
