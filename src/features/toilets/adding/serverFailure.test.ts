/*
 * Checks which message and status serverFailure makes of a lost line and of refusals by the
 * server.
 */
import { expect, test } from 'vitest';

import { RequestError } from '../../../ground/requests';
import { NetworkError } from '../../../platform/http';
import { serverFailure } from './serverFailure';

// The two rows with a message differ: the Chinese one is passed on, while "Forbidden" gives way to
// the general text.
test.each([
  [new NetworkError(), '网络异常', undefined],
  [new RequestError(409), '设备已绑定其他账号。请用微信扫对方的“访客二维码”，或请对方先删除设备', 409],
  [new RequestError(409, { message: '该马桶属于他人' }), '该马桶属于他人', 409],
  [new RequestError(403, { message: 'Forbidden' }), '服务器错误', 403],
  [new RequestError(503), '服务器错误', 503],
])('%o is told as %s', (error, message, status) => {
  const failure = serverFailure(error);
  expect([failure.message, failure.status]).toEqual([message, status]);
});
