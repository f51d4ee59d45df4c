/*
 * Runs the health documents against a simulated server and phone: the file cache, the agent for
 * result files, the data provider and the judging of values. Most tests begin with `twoPeople`,
 * which signs two accounts into one app, then make the server fail, hold back an answer or drop
 * the line, and compare what the phone still has. Work that may end after its call has returned is
 * polled for with `vi.waitFor`.
 */
import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../../tests/storeWorld';
import { phone } from '../../../platform/phone';
import { factNormalInfo } from './factNormalInfo';
import { FileCache } from './FileCache';
import { HealthDocDataProvider } from './HealthDocDataProvider';
import { readUrinalysis } from './healthDocuments';
import { createResultFileAgent } from './resultFiles';

const MOBILES = ['13900000001', '13900000012'];

/** Two people whose uids begin alike. */
async function twoPeople() {
  const world = await startWorld();
  const appSpace = await world.startApp();
  const sessions = [];
  // "1" is the beginning of "12", so anything that picks files by `uid.1` without the colon after
  // it would also take those of the other person.
  for (const [index, uid] of ['1', '12'].entries()) {
    world.server.addAccount({ uid, mobile: MOBILES[index]!, name: uid });
    const session = await world.signIn(appSpace, MOBILES[index]!);
    await appSpace.joinUserSpace(session);
    sessions.push(session);
  }
  // `session` is that of uid 1, for the tests that need one person only.
  return { ...world, appSpace, sessions, session: sessions[0]! };
}

const textOf = async (path?: string) => (await phone.files.readBlob(path!)).text();

test('a file cache finds its own files only, and cleans the oldest first', async () => {
  await startWorld();
  const cache = new FileCache('files');
  await cache.waitForReady();
  // Only `Date` is faked, so real timers go on working while the files are written one second
  // apart, at 0 to 4000 ms.
  vi.useFakeTimers({ toFake: ['Date'] });
  try {
    // The lengths of the texts, 0 to 4 bytes, make the sizes tell the files apart: `left` lists
    // sizes, and together they are 10.
    for (const [index, text] of ['', 'a', 'bb', 'ccc', 'dddd'].entries()) {
      vi.setSystemTime(1000 * index);
      await cache.setFileFromBlob(`key ${index}`, new Blob([text]), 'pdf');
    }
  } finally {
    vi.useRealTimers();
  }
  const left = async () => (await phone.files.entries('/cache/files')).map(({ size }) => size).sort();

  // The full path is pinned, because another way of making names would no longer find files that
  // are already on a phone.
  expect(await cache.getFile('key 1', 'pdf')).toBe('/cache/files/1f6383263a9e57d287fd25c7e3f35ba4.pdf');
  expect(await cache.getFile('key 1')).toBeNull();
  // A folder in the place of a file must not count as one. It is deleted again so that the
  // listings below hold files only.
  await phone.files.makeDirectory(`/cache/files/${cache._makeFileName('folder')}`);
  expect(await cache.getFile('folder')).toBeNull();
  await phone.files.delete(`/cache/files/${cache._makeFileName('folder')}`);

  // These three limits are just met by five files, 10 bytes and an oldest time of 0, so nothing
  // may go.
  await cache.cleanWithFileCount(5);
  await cache.cleanWithTotalSize(10);
  await cache.cleanWithDate(new Date(0));
  expect(await left()).toEqual([0, 1, 2, 3, 4]);
  // The file of time 0 goes, while the one written exactly at the cutoff stays.
  await cache.cleanWithDate(new Date(1000));
  expect(await left()).toEqual([1, 2, 3, 4]);
  // Without the file of 1 byte 9 are left, still over 8; without that of 2 bytes 7 are left, so
  // the cleaning stops there.
  await cache.cleanWithTotalSize(8);
  expect(await left()).toEqual([3, 4]);
  await cache.cleanWithFileCount(1);
  expect(await left()).toEqual([4]);
});

test('a file of a result is fetched once, and each size of a picture is a file of its own', async () => {
  const { server, session } = await twoPeople();
  const picture = server.healthDocs.keepFile('image/jpeg', Buffer.from('picture'));
  // The slash in the id shows that it is escaped: it must reach the server as `a%2Fb`, one segment
  // of the path.
  const doc = server.healthDocs.add('1', { id: 'a/b', type: 'result_data', detail: { references: [picture] } });
  const agent = createResultFileAgent(session);
  const signed = () => server.requestsTo('POST', /file_storage/);

  // At once, before a new person's folder is there.
  const small = await agent.getImage(doc.id, picture.oss_name, { height: 90, width: 77 });
  // One side alone is no size, so this asks for the whole file and keeps it under a key without a
  // size.
  const full = await agent.getImage(doc.id, picture.oss_name, { height: 90 });
  expect(small).not.toBe(full);
  expect(await textOf(small)).toBe('picture');
  expect(signed().map(({ path, body }) => [path, body])).toEqual([
    [
      '/api/health_center/users/1/file_storage/result_data/a%2Fb',
      {
        method: 'GET',
        file_id: picture.oss_name,
        headers: { 'Content-Type': 'application/octet-stream' },
        params: { 'x-oss-process': 'image/resize,m_lfit,h_90, w_77' },
      },
    ],
    [expect.anything(), expect.objectContaining({ params: {} })],
  ]);
  // A new agent has nothing in memory, so the same path and the unchanged count of two signings
  // show that the file came from the phone.
  expect(await createResultFileAgent(session).getFile(doc.id, picture.oss_name)).toBe(full);
  expect(signed()).toHaveLength(2);
});

test('a file that does not come is asked for again, and an uploaded one never', async () => {
  const { server, session } = await twoPeople();
  const pdf = server.healthDocs.keepFile('application/pdf', Buffer.from('%PDF'));
  server.healthDocs.add('1', { id: 'r', type: 'result_data', detail: { references: [pdf] } });
  const agent = createResultFileAgent(session);

  // A refused transfer and a web page in place of the file both give nothing, and nothing is kept,
  // so the next call has to ask again.
  for (const fault of [{ status: 403 }, { webPage: true }]) {
    server.next('GET', /^\/storage/, fault);
    expect(await agent.getFile('r', pdf.oss_name)).toBeUndefined();
  }
  // This answer carries no signed request. That rejects, unlike a failed transfer, which gives
  // undefined.
  server.next('POST', /file_storage/, { status: 200 });
  await expect(agent.getFile('r', pdf.oss_name)).rejects.toThrow();
  expect(await textOf(await agent.getFile('r', pdf.oss_name))).toBe('%PDF');

  await phone.files.write('/cache/mine.txt', 'mine', 'utf-8');
  server.next('PUT', /^\/storage/, { webPage: true });
  expect(await agent.createFile('r', '/cache/mine.txt')).toBeUndefined();
  const name = await agent.createFile('r', '/cache/mine.txt');
  expect(String(server.storage.find(name!)?.bytes)).toBe('mine');
  // From here on only the copy that `createFile` has put into the cache, under the name given by
  // the server, can be read.
  server.cutLine();
  expect(await textOf(await agent.getFile('r', name!))).toBe('mine');
});

test('without a line the newest documents are there, by category and time', async () => {
  const { server, session } = await twoPeople();
  for (let time = 1; time <= 60; time++) {
    // The remainder picks the category: 60 is "clinical", 58 "exam_file" and 59 "other".
    const category = ['clinical', 'exam_file', 'other'][time % 3]!;
    server.healthDocs.add('1', { id: String(time), type: 'urinalysis', category, updated_time: time, detail: { time } });
  }
  const online = new HealthDocDataProvider(session);
  expect(await online.getSummaries()).toHaveLength(60);
  expect(await online.getDetail('7', 'urinalysis')).toEqual({ time: 7, updated_time: 7 });
  await expect(online.getDetail('none', 'urinalysis')).rejects.toMatchObject({ status: 404 });
  // The detail may reach the phone after `getDetail` has answered, so a fresh provider is asked
  // until it is there.
  await vi.waitFor(async () => expect(await new HealthDocDataProvider(session).getCachedDetail('7', 'urinalysis')).toBeTruthy());

  server.cutLine();
  const offline = new HealthDocDataProvider(session);
  const times = async (...wanted: Parameters<typeof offline.getCachedSummaries>) =>
    (await offline.getCachedSummaries(...wanted)).map(({ updated_time }) => updated_time);
  // Of the 60 documents the phone gives the newest 50, with times from 60 down to 11.
  expect(await times()).toEqual(Array.from({ length: 50 }, (_, index) => 60 - index));
  // Times 50 and 53 are "other" and drop out. 55 is an "exam_file" and drops out only because the
  // end does not count.
  expect(await times({ categories: 'clinical,exam_file', start: 50, end: 55 })).toEqual([54, 52, 51]);
  expect(await times({}, 2)).toEqual([60, 59]);
  expect(await offline.getCachedDetail('7', 'urinalysis')).toMatchObject({ time: 7 });
  // The id alone does not find a detail: its type must match too.
  expect(await offline.getCachedDetail('7', 'result_data')).toBeUndefined();
});

test('documents that were written in one second are all there, whichever of them ends the page', async () => {
  const { server, session } = await twoPeople();
  // Nineteen documents share the time 7, so a page of 15 ends among them. Asking only for times
  // below 7 would add document 1 alone and give 16, not 20.
  for (let id = 1; id <= 20; id++) server.healthDocs.add('1', { type: 'urinalysis', updated_time: id === 1 ? 6 : 7 });
  const provider = new HealthDocDataProvider(session);
  const page = await provider.getSummaries({}, 15);
  const older = await provider.getSummariesBefore(page.at(-1)!.updated_time!, 10);
  expect(new Set([...page, ...older].map(({ id }) => id)).size).toBe(20);
});

test('papers leave with their account and no late answer brings them back, while those of others stay', async () => {
  const { server, sessions, values, appSpace, startApp } = await twoPeople();
  // Papers lie in two places, the stored values and the cache folder, and in both their names
  // begin with `uid.`.
  const papers = async () =>
    [...values.keys(), ...(await phone.files.list('/cache'))].filter((name) => name.startsWith('uid.')).sort();
  for (const session of sessions) {
    const pdf = server.healthDocs.keepFile('application/pdf', Buffer.from('%PDF'));
    server.healthDocs.add(session.uid, { id: 'r', type: 'result_data', detail: { references: [pdf] } });
    const provider = new HealthDocDataProvider(session);
    await provider.getSummaries();
    await provider.getDetail('r', 'result_data');
    await createResultFileAgent(session).getFile('r', pdf.oss_name);
  }
  // Each of the two accounts leaves four.
  await vi.waitFor(async () => expect(await papers()).toHaveLength(8));
  const others = (await papers()).filter((name) => name.startsWith('uid.12:'));
  expect(others).toHaveLength(4);

  // The answer is held back so that the account exits while its request is still under way.
  // Released afterwards, it must write nothing.
  const answer = server.next('GET', /user_documents$/, { hold: true });
  const late = new HealthDocDataProvider(sessions[0]!).getSummaries();
  await appSpace.userSpaces.find(({ uid }) => uid === '1')!.exit();
  expect(await papers()).toEqual(others);
  answer.release();
  await late;
  await new HealthDocDataProvider(sessions[0]!).getCachedSummaries();
  expect(await papers()).toEqual(others);

  // The server ends the other one while the app is closed.
  server.accounts.ofUid('12')!.valid = false;
  // This starts the app again on the same phone, where the papers of the ended account have to go
  // without anyone signing out.
  await startApp();
  await vi.waitFor(async () => expect(await papers()).toEqual([]));
});

// With `[3, 5, 7]` the first and last entries are the bounds. "10" is high only because numbers
// are compared, not strings, and a value that is no number is neither below nor above, so it
// counts as normal.
test.each([
  { scale: 'Qn', normalRange: [3, 5, 7], low: [2], normal: [3, 7, '5'], high: [8] },
  { scale: 'Qn', normalRange: ['3', '7'], low: ['2.9'], normal: ['', '阴性'], high: ['10'] },
  { scale: 'Qn', normalRange: [3], normal: [1, 9] },
  { scale: 'Ord', normalRange: ['-'], normal: ['-'], other: ['+'] },
  { scale: 'Ord', normalRange: ['-', '±'], normal: ['±'], other: ['1+'] },
  { scale: 'Ord', normal: ['-'], other: ['+', '±'] },
  { scale: undefined, normalRange: [3, 7], normal: [9] },
])('what counts as normal: $scale $normalRange', ({ low = [], normal, high = [], other = [], ...scale }) => {
  const judged = (values: (string | number)[]) => values.map((value) => factNormalInfo(value, scale));
  expect(judged(normal)).toEqual(normal.map(() => ({ normal: true })));
  expect(judged(low)).toEqual(low.map(() => ({ normal: false, indication: 'low' })));
  expect(judged(high)).toEqual(high.map(() => ({ normal: false, indication: 'high' })));
  expect(judged(other)).toEqual(other.map(() => ({ normal: false })));
});

test('a range without a lowest value still has a highest one', () => {
  // The null is read as an empty string and keeps its place, so 7 stays the upper bound and 8 is
  // high. Were it dropped, one bound would be left and every value would be normal.
  const [fact] = readUrinalysis({ facts: [{ scale: 'Qn', value: 8, normal_range: [null, 7] }] })!.facts!;
  expect(factNormalInfo(fact!.value, { scale: fact!.scale, normalRange: fact!.normal_range })).toMatchObject({
    indication: 'high',
  });
});
