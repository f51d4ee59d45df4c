/*
 * Checks UserProfileModel against a simulated server, storage and phone: how fields are read and
 * saved, what survives a restart or a lost line, and how the picture travels. signedInProfile()
 * gives a signed-in session with a profile that has been loaded once. Tests then change the
 * server's account directly or set up a fault with server.next, and load again. Where a test needs
 * a certain order of answers, it holds one back and waits until the request has been seen.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { UserProfileModel } from './UserProfileModel';

const MOBILE = '13900000003';

async function signedInProfile(fields = {}) {
  const world = await startWorld();
  // The given fields come last and so replace the defaults. The birth date counts seconds:
  // 641520000 is 7425 whole days after the start of 1970, which is midnight UTC on 1 May 1990.
  const account = world.server.addAccount({ mobile: MOBILE, name: '小明', gender: 'F', birth_date: 641520000, ...fields });
  const session = await world.signIn(await world.startApp(), MOBILE);
  const profile = new UserProfileModel({ session });
  await profile.load();
  return { ...world, account, session, profile };
}

test('fields read as people write them, whatever the time zone', async () => {
  const { profile } = await signedInProfile({ tags: ['proj_x52_demo'] });
  // In Los Angeles that same moment is still 30 April, so a date worked out in local time would
  // fail the second round.
  for (const zone of ['Asia/Shanghai', 'America/Los_Angeles']) {
    vi.stubEnv('TZ', zone);
    expect(profile.birthDate).toBe('1990-05-01');
  }
  vi.unstubAllEnvs();
  expect(profile.getProperty('gender')).toMatchObject({ title: '性别', value: 'F', valueText: '女' });
  expect(profile.getProperty('height')).toMatchObject({ value: null, valueText: '' });
  expect(profile.isx52User).toBe(true);
});

test('a change sends one field, and holds only once the server has taken it', async () => {
  const { profile, server, account } = await signedInProfile();
  await profile.updateProperty('birthDate', '1991-01-02');
  // 662774400 is midnight UTC on 2 January 1991. The body holds this one field and none of the
  // others.
  expect(server.requestsTo('PUT', /profile$/).map(({ body }) => body)).toEqual([{ birth_date: 662774400 }]);
  expect(account.profile.birth_date).toBe(662774400);
  expect(profile.birthDate).toBe('1991-01-02');

  server.next('PUT', /profile$/, { status: 400 });
  // The server refuses the name, so the old one has to remain on the phone as well.
  await expect(profile.updateProperty('name', '小红')).rejects.toMatchObject({ status: 400 });
  expect(profile.name).toBe('小明');
  await expect(profile.updateProperty('email', 'x')).rejects.toThrow('Cannot update: email no such key');
});

test('what is saved while the first profile request still waits stays, also after a restart', async () => {
  const world = await startWorld();
  world.server.addAccount({ mobile: MOBILE });
  const session = await world.signIn(await world.startApp(), MOBILE);
  const slow = world.server.next('GET', /profile$/, { hold: true });
  const profile = new UserProfileModel({ session });
  // Nobody has called load yet, so this request comes from the constructor.
  await vi.waitFor(() => expect(world.server.requestsTo('GET', /profile$/)).toHaveLength(1));
  // This has to finish while the first answer is still held. If it waited for that answer, the
  // test would hang here.
  await profile.load();
  await profile.updateProperty('gender', 'F');
  slow.release();
  await vi.waitFor(() => expect(world.server.requestsTo('GET', /profile$/)).toHaveLength(3));
  await profile.load();
  expect(profile.gender).toBe('F');
  world.server.cutLine();
  // The value is read at once, without waiting and without a line, so it can only come from what
  // the phone has kept.
  expect(new UserProfileModel({ session }).gender).toBe('F');
});

test('a field that arrives damaged keeps its last value, and one that the server has cleared goes', async () => {
  const { profile, account } = await signedInProfile({ height: 170 });
  // Four cases in one answer: an object where text belongs, a date a thousand times too large, a
  // good name and a cleared height. Each is judged alone, so the damaged two do not hold up the
  // others.
  Object.assign(account.profile, { gender: { text: 'F' }, birth_date: 641520000000, name: '小红', height: null });
  await profile.load();
  expect([profile.gender, profile.birthDate, profile.name, profile.height]).toEqual(['F', '1990-05-01', '小红', null]);
});

test('without a line the last profile is at hand', async () => {
  const { session, server } = await signedInProfile();
  server.cutLine();
  const restarted = new UserProfileModel({ session });
  expect(restarted.name).toBe('小明');
});

test('a new picture is sent, kept on the phone and named in the profile', async () => {
  const { profile, session, phone, account, server } = await signedInProfile();
  await phone.files.write('/photo.png', 'pixels', 'utf-8');
  server.next('GET', /profile$/, { status: 400 }); // what comes afterwards is no failure
  await profile.uploadAvatar({ path: '/photo.png', mime: 'image/png' });
  // The name is taken from the server's account, which proves that the profile there was changed,
  // too.
  const { filename } = account.profile.avatar!;
  expect(profile.avatar).toEqual({ filename, status: 'loaded', localPath: session.fileStore.fullPath(`avatar_${filename}`) });
});

test('a picture that the storage refuses changes nothing', async () => {
  const { profile, phone, server, account } = await signedInProfile();
  await phone.files.write('/photo.png', 'pixels', 'utf-8');
  server.next('PUT', /^\/storage\//, { status: 403 });
  await expect(profile.uploadAvatar({ path: '/photo.png', mime: 'image/png' })).rejects.toMatchObject({ status: 403 });
  // The profile must not name a picture that the storage does not have.
  expect(account.profile.avatar).toBeUndefined();
  expect(profile.avatar.filename).toBeUndefined();
});

test('a storage that never answers does not hold the person for ever', async () => {
  const { profile, phone } = await signedInProfile();
  const upload = vi.spyOn(phone.files, 'upload').mockReturnValue(new Promise(() => {}));
  // Set before the upload starts, so that its time limit runs on the simulated clock. Promises
  // still settle as usual.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  // The expectation is attached before the clock moves, so the rejection finds somebody waiting
  // for it.
  const change = expect(profile.uploadAvatar({ path: '/photo.png', mime: 'image/png' })).rejects.toThrow('timeout');
  await vi.waitFor(() => expect(upload).toHaveBeenCalled());
  await vi.advanceTimersByTimeAsync(60_000);
  await change;
});

test('only a picture is kept as the picture', async () => {
  const { profile, server, account } = await signedInProfile();
  const filename = server.storage.reserve('image/png');
  // The bytes carry a general type and not that of a picture. The last part of the test shows that
  // this alone is no reason to refuse them.
  Object.assign(server.storage.find(filename)!, { type: 'binary/octet-stream', bytes: Buffer.from('pixels') });
  account.profile.avatar = { filename };
  // A web page in place of the picture, and then an answer without content. Both must end as
  // 'failed'.
  for (const fault of [{ webPage: true }, { status: 204 }]) {
    server.next('GET', /^\/storage\//, fault);
    await profile.load();
    await vi.waitFor(() => expect(profile.avatar.status).toBe('failed'));
  }
  await profile.load();
  await vi.waitFor(() => expect(profile.avatar).toMatchObject({ filename, status: 'loaded' }));

  // It called itself a picture, but no screen could show it.
  await profile.discardAvatar();
  expect(profile.avatar.localPath).toBeUndefined();
  await profile.load();
  await vi.waitFor(() => expect(profile.avatar.status).toBe('loaded'));
  // Two faulty answers, one good one, and one more after the picture was discarded.
  expect(server.requestsTo('GET', /^\/storage\//)).toHaveLength(4);
});

test('an answer that comes after the sign-out brings nothing back to the phone', async () => {
  const { profile, session, server, values } = await signedInProfile();
  const slow = server.next('GET', /profile$/, { hold: true });
  const loading = profile.load();
  // Building and loading the profile came first, so the test waits for a further request, the one
  // that is held.
  await vi.waitFor(() => expect(server.requestsTo('GET', /profile$/).length).toBeGreaterThan(2));
  await session.destroy();
  slow.release();
  await loading;
  // The answer was released after the sign-out, and no key with this part in its name may have
  // come back.
  expect([...values.keys()].filter((key) => key.includes('_User.'))).toEqual([]);
});
