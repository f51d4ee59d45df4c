import { reasonOf, type RequestError } from '../../../ground/requests';

const NO_LINE = '网络异常';

/** What a failed request comes to: the server's no, with its status, or a matter of the line. The message is for people. */
export function serverFailure(error: unknown): Error & { status?: number } {
  const { status, code } = error as RequestError;
  const isAnswer = status !== undefined && code !== undefined;
  return isAnswer ? Object.assign(new Error(reasonOf(error, NO_LINE)), { status }) : new Error(NO_LINE);
}
