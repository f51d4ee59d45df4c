import { BleDeviceOperationError } from '../../../../bluetooth/errors';
import { TimeoutError } from '../../../../ground/async';
import { isRefusal, reasonOf } from '../../../../ground/requests';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import { startOnToilet, type StartWishes } from './startOnToilet';

export interface StartFailure {
  title: string;
  /** Line by line. */
  message: string[];
  timeout: boolean;
  /** The toilet or the server said no. After any other failure the test may run all the same. */
  isRefused: boolean;
}

/** Completes with the id of the start, if that is known, or with what people read when the test did not start. */
export async function tryToStart(device: ToiletDevice, wishes: StartWishes, aboutLight: string[]) {
  try {
    return { actionId: await startOnToilet(device, wishes) };
  } catch (error) {
    console.warn('The test did not start', error);
    return { failure: startFailure(error, aboutLight) };
  }
}

/** After a time-out only the light on the toilet tells more: `aboutLight`. */
export function startFailure(error: unknown, aboutLight: string[]): StartFailure {
  if (error instanceof TimeoutError) return { title: '启动超时', message: aboutLight, timeout: true, isRefused: false };
  const isRefused = isRefusal(error) || error instanceof BleDeviceOperationError || Object(error).isRefused === true;
  return { title: '启动失败', message: [reasonOf(error, '启动检测失败')], timeout: false, isRefused };
}
