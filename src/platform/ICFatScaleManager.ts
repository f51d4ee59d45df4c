/** The maker's module, which talks to its scales. It names each by its address, and what it reports can hold anything. */
export interface ICFatScaleManager {
  start(): void;
  scanDevice(): void;
  stopScan(): void;
  /** `found` names the scale in `macAddr`. */
  onScanResult(listener: (found: unknown) => void): () => void;
  /** It connects with the scale by itself from now on, and reports what that weighs. */
  addDevice(macAddr: string): void;
  removeDevice(macAddr: string): void;
  /** 0 is connected, and 1 is not. */
  onDeviceConnectionChanged(macAddr: string, listener: (status: unknown) => void): () => void;
  /** A weighing has `weight_kg` and `time`, and counts once the scale has settled. */
  onReceiveWeightData(macAddr: string, listener: (weighing: unknown, isSettled: unknown) => void): () => void;
}

const unheard = () => () => {};

export const noFatScaleManager: ICFatScaleManager = {
  start() {},
  scanDevice() {},
  stopScan() {},
  onScanResult: unheard,
  addDevice() {},
  removeDevice() {},
  onDeviceConnectionChanged: unheard,
  onReceiveWeightData: unheard,
};
