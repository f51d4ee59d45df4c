/*
 * Builds four idle pages from one factory, `missing`, and picks among them by the state of the
 * phone. The factory fixes icon, description and tips, but spreads the caller's properties after
 * them, so a caller can replace each of these. The picker passes on only a header text, with a
 * default for each case.
 */
import type { ReactNode } from 'react';

import { MainButton } from '../../common/components/controls/MainButton';
import type { IconName } from '../../common/components/icons/Icon';
import { IconDisc } from '../../common/components/icons/IconDisc';
import { phone } from '../../platform/phone';
import type { BleEnvProps } from '../BleEnv';
import { IdleState, type IdleStateProps } from './IdleState';

const IconPicture = ({ icon }: { icon: IconName }) => (
  <IconDisc icon={icon} size={120} iconSize={64} color="main" ground="white" />
);

/**
 * One element shared by both permission pages. The pages for a switched-off function have no
 * button and rely on their tips.
 */
const toAppSettings = <MainButton title="去设置" onPress={() => void phone.links.openAppSettings()} />;

/** A thing that Bluetooth needs and the phone does not give, with the place where people change that. */
const missing = (icon: IconName, descriptionText: string, tips: string, way?: ReactNode) => (props: IdleStateProps) => (
  <IdleState descriptionText={descriptionText} image={<IconPicture icon={icon} />} tips={tips} {...props}>
    {way}
  </IdleState>
);

export const BleDisabledState = missing('PHONE_BLE', '您的手机未开启蓝牙功能', '您可以在手机设置-蓝牙中打开');
export const LocationDisabledState = missing('PHONE_LOCATION', '您的手机未开启位置功能', '您可以在手机设置-定位服务中打开');
export const NoLocationPermissionState = missing(
  'PHONE_AUTHORITY',
  '您的手机未允许访问位置',
  '请在App设置中允许访问位置',
  toAppSettings,
);
export const NoBlePermissionState = missing(
  'PHONE_AUTHORITY',
  '您的手机未允许蓝牙功能',
  '请在App设置中允许蓝牙功能',
  toAppSettings,
);

type Conditions = Pick<BleEnvProps, 'locationEnabled' | 'locationGranted' | 'bleGranted' | 'bleState'>;

/** Names the first thing that is missing. It takes all properties of `withBleEnv`. */
export function BleEnvNotReadyState({ headerText, ...env }: Conditions & { headerText?: string }) {
  // The order decides what people see first: with location off and Bluetooth off, this page comes
  // up, and the Bluetooth page follows only once location and both permissions are there.
  if (!env.locationEnabled) return <LocationDisabledState headerText={headerText ?? '请打开位置服务'} />;
  if (!env.locationGranted) return <NoLocationPermissionState headerText={headerText ?? '需要位置权限'} />;
  if (!env.bleGranted) return <NoBlePermissionState headerText={headerText ?? '需要蓝牙权限'} />;
  // Every state other than 'on' counts as switched off here, including any that is only passing.
  if (env.bleState !== 'on') return <BleDisabledState headerText={headerText ?? '请打开蓝牙服务'} />;
  return null;
}
