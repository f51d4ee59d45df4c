/** The pages that all Bluetooth screens are made of. */
export { ActivityState } from './ActivityState';
export { BasicTypography } from './BasicTypography';
export {
  BleDisabledState,
  BleEnvNotReadyState,
  LocationDisabledState,
  NoBlePermissionState,
  NoLocationPermissionState,
} from './BleEnvNotReadyState';
export { DeviceNotFoundTipsState } from './DeviceNotFoundTipsState';
export { ErrorTipsState } from './ErrorTipsState';
export { IdleState } from './IdleState';
export { SuccessState } from './SuccessState';
