/*
 * Checks which codes the reader takes, what it drops while it is busy, and that late answers leave
 * a person alone who has gone. `openScanner` installs a phone in memory whose toasts and alerts go
 * into `seen`, together with the moves of the fake navigation. A test thus compares one list, in
 * the order in which things happened.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { CONFIG } from '../../ground/requests';
import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import { UserProfileModel } from '../mine/UserProfileModel';
import { addTag } from './addTag';
import { createCodeReader } from './createCodeReader';

/**
 * The day lies far ahead, so the code has not expired, and the two parts after it satisfy the
 * check for at least three parts.
 */
const toiletCode = `${CONFIG.qr_urinalysis_prefixes[0]}29991231.AB123.c2lnbmVk`;

/** A scanner that notes what it does to the person. Requests are answered when the test says so. */
function openScanner(handlers?: string[]) {
  const seen: string[] = [];
  const scanner = { isOpen: true, answer: () => {}, confirm: () => {} };
  // Each new request puts its own `resolve` into `scanner.answer`, so that call settles the latest
  // one.
  const request = () => new Promise<void>((resolve) => (scanner.answer = resolve));
  const { phone } = createMemoryPhone({
    toast: { show: (text) => void seen.push(text) },
    alert: {
      show({ title = '', buttons }) {
        seen.push(title);
        // The last button is pressed later by the test, which keeps the reader waiting at its
        // alert until then.
        scanner.confirm = buttons.at(-1)!.onPress!;
      },
    },
  });
  installPhone(phone);

  const read = createCodeReader({
    handlers,
    here: { replace: (route: string) => seen.push(route), goBack: () => seen.push('back') } as never,
    orderManager: { refreshUnpaidOrders: request, unpaidOrders: [{ _id: '1' }] } as never,
    userProfile: { addTag: request, load: async () => {} } as never,
    isOpen: () => scanner.isOpen,
    waitFor: (work) => work,
  });
  return { scanner, seen, read };
}

// `GONE` has no entry and is skipped; `DEVICE` does not fit `tag:runner`, so the code counts as
// invalid although a tag handler exists. The second code shows that the reader listens again once
// the alert is closed.
test('only the handlers that are asked for take a code, and one that does not exist is passed over', async () => {
  const { scanner, seen, read } = openScanner(['GONE', 'DEVICE']);
  const reading = read('tag:runner');
  scanner.confirm();
  await reading;
  await read('SN://AB123');
  expect(seen).toEqual(['无效二维码', 'SNAddDevice']);
});

test('what the camera reports while a code is handled is dropped, not kept', async () => {
  const { scanner, seen, read } = openScanner();
  const reading = read('SN://');
  await read('SN://AB123');
  scanner.confirm();
  await reading;
  expect(seen).toEqual(['无效设备码']);
});

test.each([toiletCode, 'tag:runner'])('an answer about %s does nothing to a person who has left', async (code) => {
  const { scanner, seen, read } = openScanner();
  const reading = read(code);
  scanner.isOpen = false;
  scanner.answer();
  await reading;
  expect(seen).toEqual([]);
});

// The toast shows first, and going back waits 1000 ms. The person leaves at 500 ms, so the second
// look at `isOpen` must hold back the move.
test('after a tag, the scanner does not close the screen that the person has gone to meanwhile', async () => {
  vi.useFakeTimers();
  onTestFinished(() => void vi.useRealTimers());
  const { scanner, seen, read } = openScanner();
  void read('tag:runner');
  scanner.answer();
  await vi.advanceTimersByTimeAsync(500);
  scanner.isOpen = false;
  await vi.advanceTimersByTimeAsync(5000);
  expect(seen).toEqual(['添加成功']);
});

// The first answer is lost after the server has added the tag, so the second try is refused as
// already there. That refusal starts a profile load which `addTag` does not wait for, hence the
// polling.
test('a tag that the account has got without hearing of it counts from the next try on', async () => {
  const world = await startWorld();
  const { profile } = world.server.addPerson();
  const userProfile = new UserProfileModel({ session: await world.signIn(await world.startApp(), profile.mobile) });
  await userProfile.load();
  const scan = { prefix: 'tag:', data: 'tag:proj_x52', userProfile, isOpen: () => false, waitFor: (work: unknown) => work };
  world.server.next('POST', /tags$/, { lost: true });
  await addTag(scan as never);
  await addTag(scan as never);
  await expect.poll(() => userProfile.isx52User).toBe(true);
});
