import { TimeoutError } from '../../../../ground/async';
import { reasonOf } from '../../../../ground/requests';

export interface StartFailure {
  title: string;
  /** Line by line. */
  message: string[];
  timeout: boolean;
}

/** What people read after a start that failed. After a time-out only the light on the toilet tells more: `aboutLight`. */
export function startFailure(error: unknown, aboutLight: string[]): StartFailure {
  return error instanceof TimeoutError
    ? { title: '启动超时', message: aboutLight, timeout: true }
    : { title: '启动失败', message: [reasonOf(error, '启动检测失败')], timeout: false };
}
