import { TimeoutError } from '../../ground/async';
import { reasonOf } from '../../ground/requests';
import { BleDeviceDisconnectedError, BleDeviceOperationError } from '../errors';

export interface Tips {
  tips: readonly string[];
}

/**
 * What people read after a failure over Bluetooth, unless it brings its own advice. `attempt` says what did not work, such
 * as "操作失败".
 */
export const tipsFor = (error: unknown, attempt: string): Tips => ({
  tips: (error as Partial<Tips>).tips ?? [`1. ${problemOf(error, attempt)}`, '2. 请重试'],
});

/** The same in one sentence. Without an `attempt` it can be empty. */
export function problemOf(error: unknown, attempt = '') {
  if (error instanceof TimeoutError) return '操作超时';
  if (error instanceof BleDeviceDisconnectedError) return '蓝牙连接断开';
  if (error instanceof BleDeviceOperationError) return error.message;
  return [attempt, reasonOf(error, '')].filter(Boolean).join(', ');
}
