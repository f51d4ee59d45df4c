/** Bluetooth for screens. Stores import the single files: `withBleEnv` brings React along. */
export { BleDiscovery } from './BleDiscovery';
export type { BleEnvProps } from './BleEnv';
export { BleManager } from './BleManager';
export { withBleEnv } from './withBleEnv';
