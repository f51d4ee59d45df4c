import { once } from 'node:events';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';

import { describe, expect, onTestFinished, test, vi } from 'vitest';

import {
  CONFIG,
  createBaseAPIRequestor,
  createCMSAPIRequestor,
  forList,
  paramsToUrlString,
  reasonOf,
  requestWithRetry,
  transformFromSirenArray,
  type RequestOptions,
} from '.';
import type { Fault } from '../../../simulator/server/Faults';
import { startWorld } from '../../../tests/storeWorld';
import { NetworkError } from '../../platform/http';
import { TimeoutError } from '../async';

test('query strings leave out what is absent and escape the rest, also half an emoji', () => {
  expect(paramsToUrlString({ a: 1, b: null, c: undefined, d: 'x y&中' })).toBe('a=1&d=x%20y%26%E4%B8%AD');
  expect(paramsToUrlString({ name: '😀悦😀'.slice(0, -1) })).toBe(`name=${encodeURIComponent('😀悦\ufffd')}`);
  expect(paramsToUrlString({ b: null })).toBe('');
});

describe('retries', () => {
  const cases: [what: string, method: string, fault: object, attempts: number][] = [
    ['a server error, whatever the method', 'POST', { status: 503 }, 4],
    ['no answer to a harmless method', 'PUT', { cut: true }, 4],
    ['no answer to a POST, which could act twice', 'POST', { cut: true }, 1],
    ['a refusal', 'GET', { status: 404 }, 1],
  ];
  test.each(cases)('%s', async (_, method, fault, attempts) => {
    const { server } = await startWorld();
    server.next(method, '/api/thing', { times: 10, ...fault });
    await expect(createBaseAPIRequestor()('/thing', { request: { method } })).rejects.toThrow();
    expect(server.requestsTo(method, '/api/thing')).toHaveLength(attempts);
  });

  test('what is to be deleted is gone, whether this request did it or an earlier one without an answer', async () => {
    const { server } = await startWorld();
    server.next('DELETE', '/api/thing', { status: 404 });
    expect(await createBaseAPIRequestor()('/thing', { request: { method: 'DELETE' } })).toBeUndefined();
  });

  test('a silent server costs one time-out an attempt, and a late answer is ignored', async () => {
    const attempt = vi.fn(() => Promise.reject(new TimeoutError('timeout')));
    await expect(requestWithRetry('http://x', {}, { retries: 2, _requestAsync: attempt })).rejects.toThrow(TimeoutError);
    expect(attempt).toHaveBeenCalledTimes(3);

    const { server } = await startWorld();
    server.next('GET', '/api/thing', { hold: true });
    await expect(createBaseAPIRequestor()('/thing', { config: { timeoutMillis: 30, retries: 0 } })).rejects.toThrow('timeout');
  });
});

describe('a server that says little', () => {
  const change = (method: string) => ({ ...forList(), request: { method } });
  test.each<[what: string, fault: Fault, options: RequestOptions, answer: unknown]>([
    ['has nothing in a list', { status: 204 }, forList(), []],
    ['has nothing in a list, and sends a document all the same', { json: {} }, forList(), []],
    ['knows nothing of a thing', { status: 204 }, {}, undefined],
    ['has carried out a change, of which there is nothing to tell', { json: { class: ['thing'] } }, change('POST'), undefined],
    ['has changed a thing, which it does not repeat', { status: 204 }, change('PUT'), undefined],
    ['does not say how long its list is', { status: 200 }, forList(), undefined],
  ])('%s', async (_, fault, options, answer) => {
    const { server } = await startWorld();
    server.next(options.request?.method ?? 'GET', '/api/thing', fault);
    expect(await createBaseAPIRequestor()('/thing', options)).toEqual(answer);
  });
});

test.each(['..', '.', ''])('an id "%s" does not lead to what lies above', async (id) => {
  const { server } = await startWorld();
  const request = { method: 'DELETE' };
  await expect(createBaseAPIRequestor()(`/users/1/things/${encodeURIComponent(id)}`, { request })).rejects.toThrow();
  await expect(createBaseAPIRequestor()(`/users/1/things/${encodeURIComponent(id)}/parts`, { request })).rejects.toThrow();
  expect(server.requestsTo('DELETE', /.*/)).toEqual([]);
});

test('a line that breaks in the middle of an answer is no answer, and the request is made again', async () => {
  let requests = 0;
  const server = createServer((_, response) => {
    requests++;
    response.writeHead(200, { 'Content-Length': 100 }).write('{"properties":', () => response.destroy());
  }).listen();
  onTestFinished(() => void server.close());
  await once(server, 'listening');
  CONFIG.api_endpoint = `http://localhost:${(server.address() as AddressInfo).port}`;
  await expect(createBaseAPIRequestor()('/thing')).rejects.toThrow(NetworkError);
  expect(requests).toBe(4);
});

test('a request that nobody answers frees its line once nobody waits for it', async () => {
  const onClose = vi.fn();
  const server = createServer((request) => void request.on('close', onClose)).listen();
  onTestFinished(() => void server.close());
  await once(server, 'listening');
  CONFIG.api_endpoint = `http://localhost:${(server.address() as AddressInfo).port}`;
  await expect(createBaseAPIRequestor()('/thing', { config: { timeoutMillis: 1000, retries: 0 } })).rejects.toThrow(TimeoutError);
  await vi.waitFor(() => expect(onClose).toHaveBeenCalled());
});

describe('people read a plain sentence when', () => {
  const network = '网络异常，请重试';
  const general = '操作失败，请稍后重试';
  test.each<[what: string, fault: Fault, sentence: string]>([
    ['the server says why', { status: 400, properties: { message: '标签已存在' } }, '标签已存在'],
    ['the server speaks to developers', { status: 400, properties: { message: 'Tag exists' } }, general],
    ['the server sends an object for a text', { status: 400, properties: { message: { zh: '标签已存在' } } }, general],
    ["a hotel's sign-in page comes", { webPage: true }, network],
    ['it does not say how long it is', { webPage: true, withoutLength: true }, network],
    ['the hotel speaks JSON', { json: { items: 'login' } }, network],
    ['the line breaks', { cut: true }, network],
    ['nobody answers', { hold: true }, network],
  ])('%s', async (_, fault, sentence) => {
    const { server } = await startWorld();
    server.next('GET', '/api/thing', fault);
    // Without a limit for the others, which a busy machine can hold up.
    const timeoutMillis = fault.hold ? 200 : 0;
    const request = createBaseAPIRequestor()('/thing', { config: { timeoutMillis, retries: 0 } });
    expect(await request.catch(reasonOf)).toBe(sentence);
  });

  test('a text cannot be read', () => {
    expect(reasonOf(new SyntaxError(`Unexpected token '酒', "酒店" is not valid JSON`))).toBe(general);
    expect(reasonOf(undefined, '保存失败')).toBe('保存失败');
  });
});

test('a refusal carries what the server says, and only a 401 tells the session', async () => {
  const { server } = await startWorld();
  const onExpired = vi.fn();
  const request = createBaseAPIRequestor(onExpired);
  server.next('GET', '/api/thing', { status: 400, properties: { code: 'Conflict', message: '已存在' } });
  await expect(request('/thing')).rejects.toMatchObject({ status: 400, code: 'Conflict', message: '已存在' });
  expect(onExpired).not.toHaveBeenCalled();

  server.next('GET', '/api/thing', { status: 401 });
  await expect(request('/thing', { session: { token: 't' } })).rejects.toMatchObject({ status: 401 });
  expect(onExpired).toHaveBeenCalledExactlyOnceWith({ token: 't' });
});

test('the address, the token and the body go out as agreed', async () => {
  const { server } = await startWorld();
  const options = { request: { headers: { Authorization: 'mine' }, params: { page: 2 } }, session: { token: 'secret' } };
  await createBaseAPIRequestor()('/thing', options).catch(() => {});
  expect(server.requestsTo('GET', '/api/thing')[0]).toMatchObject({
    query: { page: '2' },
    headers: { authorization: 'Bearer secret' },
  });

  await createCMSAPIRequestor()('/articles').catch(() => {});
  expect(server.requestsTo('GET', '/cms/app/articles')).toHaveLength(1);
});

test('without an answer there is a network error, in words for people', async () => {
  const { server } = await startWorld();
  server.cutLine();
  const failure = createBaseAPIRequestor()('/thing', { config: { retries: 0 } });
  await expect(failure).rejects.toThrow(NetworkError);
  await expect(failure).rejects.toThrow('网络');
});

test('a collection without members is an empty list', () => {
  expect(transformFromSirenArray(undefined)).toEqual([]);
  expect(transformFromSirenArray({ entities: [{ properties: 1 }, null, {}, { properties: 2 }] })).toEqual([1, 2]);
});
