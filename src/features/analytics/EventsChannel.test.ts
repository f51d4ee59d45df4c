/*
 * Checks the channel and its buffer against a test server and the phone's own database. The first
 * test follows the offsets through refused, repeated and simultaneous uploads. The second looks at
 * which rows are left after clearing, and the third counts upload attempts for each kind of
 * network.
 */
import { expect, onTestFinished, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { EventsBuffer } from './EventsBuffer';
import { EventsChannel } from './EventsChannel';
import { BUFFERS } from './queue/createSequenceBuffer';

/**
 * The names run from 1 as the offsets do in a new queue, so the two can be compared.
 */
const events = (count: number) => Array.from({ length: count }, (_, index) => ({ type: 'custom', name: `${index + 1}` }));
const path = '/api/app_runtime/apps/lanqi-debug/devices/memory-phone/events';

/** As after a restart of the app. */
const forget = () => BUFFERS.clear();

test('events go up in batches, each once, also when a batch is refused or two uploads meet', async () => {
  const { server } = await startWorld();
  const offsetsSent = () =>
    server.requestsTo('POST', path).map(({ body }) => {
      const offsets = (body.events as { offset: number }[]).map(({ offset }) => offset);
      return [offsets[0], offsets.at(-1)];
    });
  // Nothing is sent before it is asked for.
  vi.useFakeTimers({ toFake: ['setTimeout'] });
  onTestFinished(() => void vi.useRealTimers());
  forget();
  const first = new EventsChannel({ name: 'normal' });
  await first.waitForReady();
  await Promise.all(events(250).map((event) => first.onEvent(event)));
  // The first batch is accepted and the second refused. The refusal ends the flush, so 201 to 250
  // are not tried.
  server.next('POST', path, {});
  server.next('POST', path, { status: 400 });
  await first.tryFlushEvents();
  expect(offsetsSent()).toEqual([
    [1, 100],
    [101, 200],
  ]);
  await first.shutdown();

  forget();
  const second = new EventsChannel({ name: 'normal' });
  await second.waitForReady();
  // Both read 101 to 200 before either has sent them. The lock lets one go first, and the other
  // then finds them committed and sends no request for them.
  await Promise.all([second.tryFlushEvents(), second.tryFlushEvents()]);
  expect(offsetsSent().slice(2)).toEqual([
    [101, 200],
    [201, 250],
  ]);
  expect(server.usageEvents.all.map(({ name }) => name)).toEqual(events(250).map(({ name }) => name));
  // Events of several accounts share a batch, so no session may go with it.
  expect(server.requestsTo('POST', path)[0]!.headers.authorization).toBeUndefined();
  await second.shutdown();
});

// Each row has the number of events put, the offset committed, and the first and last offset left.
// Of 1000 unsent events the cut at 500 leaves 501, under the target of 600. With 250 of 700
// committed the cut is at 251, whatever the threshold.
test.each([
  ['too many that could not be sent', 1000, undefined, [500, 1000]],
  ['what was sent', 700, 250, [251, 700]],
])('the queue clears away %s', async (_, held, sent, kept) => {
  const { phone } = await startWorld();
  forget();
  const buffer = new EventsBuffer({ name: 'normal' });
  await buffer.waitForReady();
  for (const event of events(held)) await buffer.putEvent(event);
  if (sent) await buffer.commit(sent);

  const database = await phone.databases.open('normal');
  // Clearing runs on its own real timer, so the test asks the table until it has happened.
  await vi.waitFor(async () =>
    expect(await database.run('SELECT min(offset) AS first, max(offset) AS last FROM items')).toEqual([
      { first: kept[0], last: kept[1] },
    ]),
  );
  await buffer.shutdown();
});

test('each kind of network has its own time between uploads, and without one nothing is tried', async () => {
  const { phone } = await startWorld();
  // Each upload begins by asking for it, and ends without it.
  const uploads = vi.spyOn(phone.deviceId, 'getUDID').mockResolvedValue('');
  // The time since the last upload is measured by the date, which must move along with the timers.
  vi.useFakeTimers({ toFake: ['setTimeout', 'Date'] });
  onTestFinished(() => void vi.useRealTimers());
  let network = 'none';
  // Each function reads `network` when it is called, so setting the variable switches the channel
  // over.
  const networkInfo = {
    isConnected: async () => network !== 'none',
    isWifi: async () => network === 'wifi',
    isMobileNetwork: async () => network === 'mobile',
  };
  forget();
  const channel = new EventsChannel({
    name: 'normal',
    wifiUploadInterval: 10_000,
    mobileNetworkUploadInterval: 30_000,
    networkInfo,
  });
  await channel.waitForReady();
  // Stops at the missing connection, and the 0 expected for 'none' covers this call too.
  await channel.tryFlushEvents();
  // A minute holds 60 / 10 = 6 uploads on wifi and 60 / 30 = 2 on a mobile network.
  for (const [kind, inAMinute] of Object.entries({ none: 0, wifi: 6, mobile: 2 })) {
    network = kind;
    await vi.advanceTimersByTimeAsync(60_000);
    expect(uploads, kind).toHaveBeenCalledTimes(inAMinute);
    // Only the count starts anew; the channel still remembers when it last uploaded.
    uploads.mockClear();
  }
  await channel.shutdown();
});
