import { TimeoutError } from '../../../../ground/async';
import { reasonOf } from '../../../../ground/requests';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import { startOnToilet, type StartWishes } from './startOnToilet';

export interface StartFailure {
  title: string;
  /** Line by line. */
  message: string[];
  timeout: boolean;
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
  return error instanceof TimeoutError
    ? { title: '启动超时', message: aboutLight, timeout: true }
    : { title: '启动失败', message: [reasonOf(error, '启动检测失败')], timeout: false };
}
