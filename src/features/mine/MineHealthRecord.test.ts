/*
 * Runs MineHealthRecord against a simulated server and phone. The helper signs an account in, puts
 * three photos on the phone and hands out shortcuts that upload them and count what the server
 * got. A full upload is a POST that asks for places, a PUT for each photo, a PUT that confirms,
 * and a reading of the list. The tests on failures break one of these steps through server.next,
 * which has to be set up before the request that it is meant for.
 */
import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { MineHealthRecord } from './MineHealthRecord';

const MOBILE = '13900000005';
/**
 * The pattern ends with the name, so the longer address of a status request counts under STATUS
 * alone.
 */
const LIST = /visit_record_files$/;
const STATUS = /visit_record_files\/[^/]+\/status$/;
const STORAGE = /^\/storage\//;

/** An account with three photos on the phone, and the store that uploads them. */
async function photographer() {
  const world = await startWorld();
  const { uid } = world.server.addAccount({ mobile: MOBILE });
  const session = await world.signIn(await world.startApp(), MOBILE);
  const store = new MineHealthRecord({ session });
  const images = ['image/jpeg', 'image/png', 'image/jpeg'].map((mime, index) => ({ path: `/documents/${index}`, mime }));
  // The bytes name their own path, so a test can tell which photo ended up in which place.
  for (const { path } of images) await world.phone.files.write(path, `the bytes of ${path}`, 'utf-8');
  const { server } = world;
  const upload = () => store.uploadImages({ description: '体检', images });
  // Counts requests in the order places, photos, confirmation, and drops the zeros. [1, 2] means
  // one POST to the list, two photos sent and no confirmation.
  const sent = () =>
    [LIST, STORAGE, STATUS]
      .flatMap((path) => ['POST', 'PUT'].map((method) => server.requestsTo(method, path).length))
      .filter(Boolean);
  return { ...world, uid, session, store, upload, sent, kept: () => server.visitRecords.of(uid) };
}

const storeOf = ({ store }: { store: MineHealthRecord }) => [
  store.loaded,
  store.records?.map(({ year, recordsLists }) => [year, recordsLists.length]),
];

test('photos are kept once all have arrived, and then stand in the list', async () => {
  const world = await photographer();
  const { server, store, upload, kept } = world;
  expect(storeOf(world)).toEqual(['init', undefined]);
  expect(await upload()).toBe(true);
  expect(server.requestsTo('POST', LIST).map(({ body }) => body)).toEqual([
    { mime: 'image/jpeg,image/png,image/jpeg', description: '体检' },
  ]);
  const stored = kept()[0]!.photos.map((name) => server.storage.find(name)?.bytes?.toString());
  expect(stored).toEqual([0, 1, 2].map((index) => `the bytes of /documents/${index}`));
  // The last part of each address is the stored name, so this also checks that the photos went out
  // one after another in the order given.
  expect(server.requestsTo('PUT', STORAGE).map(({ path }) => path.split('/').at(-1))).toEqual(kept()[0]!.photos);
  expect(store.loaded).toBe('success');
  const images = Array(3).fill(expect.stringContaining('/storage/'));
  expect(store.records?.[0]?.recordsLists).toMatchObject([{ description: '体检', images }]);
});

test('a photo that the storage refuses ends the upload, and nothing is confirmed', async () => {
  const { server, store, upload, sent } = await photographer();
  server.next('PUT', STORAGE, { status: 200 });
  // The first photo passes and the second is refused. The loop stops there, so the third is never
  // sent.
  server.next('PUT', STORAGE, { status: 403 });
  await expect(upload()).rejects.toThrow('upload image oss fail!');
  expect(sent()).toEqual([1, 2]);
  await store.getRecords();
  expect(store.records).toEqual([]);
  expect(await upload()).toBe(true);
});

test('without a place for each photo none is sent', async () => {
  const { server, upload, sent } = await photographer();
  // Two places for three photos: the store compares the lengths before it sends the first one.
  const upload_files = [{ signed_url: `${server.url}/storage/1` }, { signed_url: `${server.url}/storage/2` }];
  server.next('POST', LIST, { fields: { upload_files } });
  await expect(upload()).rejects.toThrow('upload image oss fail!');
  server.next('POST', LIST, { status: 400 });
  // The request for places stands outside the try block of uploadImages, so its own error comes
  // through and not the general one.
  await expect(upload()).rejects.toMatchObject({ status: 400 });
  expect(sent()).toEqual([2]);
});

test('whether photos were confirmed shows in the list when no answer says so', async () => {
  const { server, upload } = await photographer();
  // The server acts but its answer is lost. The store then finds the doc_id in the list and drops
  // the failure.
  server.next('PUT', STATUS, { lost: true, times: 4 });
  expect(await upload()).toBe(true);
  server.next('PUT', STATUS, { cut: true, times: 4 });
  await expect(upload()).rejects.toThrow('upload image oss fail!');
});

test('photos that were kept unnoticed are not sent a second time', async () => {
  const { server, upload, kept } = await photographer();
  server.next('PUT', STATUS, { lost: true, times: 4 });
  // With the list out of reach as well, the store cannot tell. It remembers the doc_id, and the
  // same description and photos make it look in the list before it asks for new places.
  server.next('GET', LIST, { cut: true, times: 4 });
  await expect(upload()).rejects.toThrow('upload image oss fail!');
  expect(await upload()).toBe(true);
  expect(kept()).toHaveLength(1);
});

test('the years stand as the server names them, by the time of the phone', async () => {
  const world = await photographer();
  const { server, uid, store } = world;
  // Half past midnight on New Year's Day by local time. Two hours and one hour earlier both fall
  // into 2023, so the first and third record share a group although a 2024 record stands between
  // them.
  const newYear = new Date(2024, 0, 1, 0, 30).getTime() / 1000;
  for (const created_time of [newYear - 7200, newYear, newYear - 3600]) {
    server.visitRecords.add(uid, { created_time, description: '', photos: [], isComplete: true });
  }
  await store.getRecords();
  expect(storeOf(world)).toEqual([
    'success',
    [
      [2023, 2],
      [2024, 1],
    ],
  ]);

  server.next('GET', LIST, { status: 400, times: 2 });
  // The list is already there and nobody asked for this reading, so its failure stays hidden. The
  // next call is asked for and shows 'fail'.
  await store.getRecords({ unasked: true });
  expect(store.loaded).toBe('success');
  await store.getRecords();
  server.next('GET', LIST, { status: 200 });
  await store.getRecords();
  expect(storeOf(world)).toEqual([
    'fail',
    [
      [2023, 2],
      [2024, 1],
    ],
  ]);
});

test('an answer from before an upload does not undo it, and none counts after the sign-out', async () => {
  const { server, session, store, upload } = await photographer();
  const slow = server.next('GET', LIST, { hold: true });
  const loading = store.getRecords();
  // The first reading must be under way before the upload starts, or the held answer would not be
  // older than the upload.
  await vi.waitFor(() => expect(server.requestsTo('GET', LIST)).toHaveLength(1));
  await upload();
  slow.release();
  await loading;
  expect(store.records).toHaveLength(1);

  const late = store.getRecords();
  await session.destroy();
  // Taken after the sign-out, so the check covers only what the late answer might still change.
  const before = store.records;
  await late;
  expect(store.records).toBe(before);
});
