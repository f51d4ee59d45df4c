/** Bluetooth for screens. Stores import the single files: `withBleEnv` brings React along. */
export type { BleEnvProps } from './BleEnv';
export { BleDiscovery } from './BleDiscovery';
export { BleManager } from './BleManager';
export { withBleEnv } from './withBleEnv';
