import { NetworkError } from '../../platform/http';
import { TimeoutError } from '../async/time';

/** What to tell the person about a failure: its own text, unless that is only for developers or missing. */
export function reasonOf(error: unknown, otherwise = '操作失败，请稍后重试') {
  if (error instanceof TimeoutError) return new NetworkError().message;
  // It quotes what could not be read.
  if (error instanceof SyntaxError) return otherwise;
  const message = (error as Error | undefined)?.message;
  return isForPeople(message) ? message : otherwise;
}

/** The texts of the app and its server are Chinese. What systems and developers write is not. */
const isForPeople = (message: unknown): message is string => typeof message === 'string' && /[\u4e00-\u9fff]/.test(message);
