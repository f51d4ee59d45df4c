import { reasonOf, type RequestError } from '../../../ground/requests';

const TAKEN = 409;

/** What a failed request comes to: the server's no, with its status, or a matter of the line. The message is for people. */
export function serverFailure(error: unknown): Error & { status?: number } {
  const { status } = error as RequestError;
  if (status === undefined) return new Error('网络异常');
  const message = reasonOf(
    error,
    status === TAKEN ? '设备已绑定其他账号。请用微信扫对方的“访客二维码”，或请对方先删除设备' : '服务器错误',
  );
  return Object.assign(new Error(message), { status });
}
