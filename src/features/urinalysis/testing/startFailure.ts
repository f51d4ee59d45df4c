import { TimeoutError } from '../../../ground/async';
import { reasonOf } from '../../../ground/requests';
import type { ToiletDevice } from '../../toilets/ToiletDevice';
import { AlreadyTestedError, isRefused, startUrinalysis, type StartWishes } from './startOnToilet';

export const START_FAILED = '启动失败';

export interface StartFailure {
  title: string;
  /** Line by line. */
  message: string[];
  timeout: boolean;
  /** Nothing was started. After any other failure the test may run all the same. */
  isRefused: boolean;
}

/** Completes with the id of the start, if that is known, or with what people read when the test did not start. */
export async function tryToStart(device: ToiletDevice, wishes: StartWishes, aboutLight: string[]) {
  try {
    const actionId = await startUrinalysis(device, wishes);
    device.session.eventStream?.emit('urine_triggered', { actionId });
    return { actionId };
  } catch (error) {
    console.warn('The test did not start', error);
    return { failure: startFailure(error, aboutLight) };
  }
}

/** After a time-out only the light on the toilet tells more: `aboutLight`. */
export function startFailure(error: unknown, aboutLight: string[] = []): StartFailure {
  if (error instanceof TimeoutError) return { title: '启动超时', message: aboutLight, timeout: true, isRefused: false };
  const title = error instanceof AlreadyTestedError ? '刚才的检测已经完成' : START_FAILED;
  return { title, message: [reasonOf(error, '启动检测失败')], timeout: false, isRefused: isRefused(error) };
}
