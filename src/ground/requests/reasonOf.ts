import { NetworkError } from '../../platform/http';
import { TimeoutError } from '../async/time';

/** What to tell the person about a failure: its own text, unless that is only for developers or missing. */
export function reasonOf(error: unknown, otherwise = '操作失败，请稍后重试') {
  if (error instanceof TimeoutError) return new NetworkError().message;
  return (error as Error | undefined)?.message || otherwise;
}
