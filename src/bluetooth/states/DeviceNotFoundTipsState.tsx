/*
 * Presents the error page with two standing hints, which a caller's own `tips` replace as a whole.
 */
import { ErrorTipsState, type ErrorTipsStateProps } from './ErrorTipsState';

const TIPS = ['请检查您的手机蓝牙功能是否开启', '请检查马桶是否通电，同时尽可能使手机/平板等设备靠近马桶'];

export const DeviceNotFoundTipsState = ({ descriptionText = '', tips = TIPS, ...props }: ErrorTipsStateProps) => (
  <ErrorTipsState descriptionText={descriptionText} tips={tips} {...props} />
);
