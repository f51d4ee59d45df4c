/*
 * Runs `AndroidBluetooth` over an imitation of the package, which in turn passes everything on to
 * the simulated devices. `startPhone` builds that chain and puts it into `phone.bluetooth`, so the
 * app's own discovery and connection classes go through it. The tests steer it from both ends: the
 * simulated Bluetooth and toilet below, and the mocked answers of the person above. Most of them
 * finish with `bluetoothRests`, after their searches and links have been ended.
 */
import { expect, test, vi } from 'vitest';

import { startWorld } from '../../../tests/storeWorld';
import { DiscoveredToiletDevice } from '../../bluetooth/devices';
import { BleDeviceDisconnectedError } from '../../bluetooth/errors';
import { TSECFatScaleConnection } from '../../features/measuring_devices/scale/TSECFatScaleConnection';
import type { BluetoothState } from '../bluetooth';
import { phone } from '../phone';
import type { SimulatedBluetooth } from '../SimulatedBluetooth';
import { AndroidBluetooth, type Central } from './AndroidBluetooth';

/**
 * With `never` as the value, one type serves the listeners of both scans and characteristics;
 * whoever calls them has to cast.
 */
type Listener = (error: Error | null, value: never) => void;

const base64Of = (bytes: readonly number[]) => Buffer.from(bytes).toString('base64');

/** Does what the package's sources do, with the devices that the simulator has. */
function packageOver(simulated: SimulatedBluetooth) {
  const links = new Map<string, Awaited<ReturnType<SimulatedBluetooth['connect']>>>();
  const ends = new Map<string, Set<() => void>>();
  const monitors = new Map<string, Listener>();
  let scan: AbortController | undefined;
  const refusals: Error[] = [];
  const names = { on: 'PoweredOn', off: 'PoweredOff', unknown: 'Unknown' };
  const subscription = (remove: () => void) => ({ remove });

  const central = {
    /** Why the phone does not begin the next searches. The package tells that after it has said yes. */
    refusals,
    onStateChange(listener: (state: string) => void, emitCurrentState: boolean) {
      // The state arrives during the subscription itself, so `AndroidBluetooth` knows it as soon
      // as it has opened the package.
      if (emitCurrentState) listener(names[simulated.state]);
      return subscription(simulated.onStateChange((state: BluetoothState) => listener(names[state])));
    },
    async startDeviceScan(_: null, options: { allowDuplicates: boolean }, listener: Listener) {
      expect(options.allowDuplicates).toBe(true);
      // A second search would take the place of the first.
      expect(scan?.signal.aborted ?? true).toBe(true);
      scan = new AbortController();
      // The promise is fulfilled first and the error reaches the listener afterwards, so awaiting
      // the start does not reveal a refusal.
      if (refusals.length) return void setImmediate(listener, refusals.shift()!, null as never);
      // `listen` gives the advertisements unchanged. `scan` could already apply `asOnAndroid`,
      // which `AndroidBluetooth` does itself.
      await simulated.listen(({ id, name, advertising: { localName, manufacturerData } }) => {
        const data = manufacturerData && base64Of(manufacturerData.bytes);
        listener(null, { id, name: name ?? null, localName: localName ?? null, manufacturerData: data ?? null } as never);
      }, scan.signal);
    },
    stopDeviceScan: async () => scan?.abort(),
    async connectToDevice(id: string) {
      const link = await simulated.connect(id, {
        // Looked up for each value, because monitors are added only after the link exists. Lower
        // case on both sides lets identifiers match however they are written.
        onValue: ({ service, characteristic, value }) =>
          monitors.get(`${id} ${service} ${characteristic}`.toLowerCase())?.(null, { value: base64Of(value) } as never),
        onEnd: () => ends.get(id)?.forEach((end) => end()),
      });
      links.set(id, link);
    },
    cancelDeviceConnection: async (id: string) => links.get(id)?.disconnect(),
    onDeviceDisconnected(id: string, listener: () => void) {
      const listeners = ends.get(id) ?? new Set();
      ends.set(id, listeners.add(listener));
      return subscription(() => listeners.delete(listener));
    },
    discoverAllServicesAndCharacteristicsForDevice: vi.fn(async () => {}),
    // With nothing found, `confirms` does not see `false` and chooses the write with response, the
    // only one that this imitation offers.
    characteristicsForDevice: async () => [],
    monitorCharacteristicForDevice(id: string, service: string, characteristic: string, listener: Listener) {
      monitors.set(`${id} ${service} ${characteristic}`.toLowerCase(), listener);
      void links.get(id)?.startNotification({ service, characteristic });
    },
    writeCharacteristicWithResponseForDevice: async (id: string, service: string, characteristic: string, text: string) =>
      links.get(id)?.write({ service, characteristic, value: [...Buffer.from(text, 'base64')] }),
  };
  // The cast goes through `unknown` because the write without response is absent. The second half
  // of the type keeps `refusals` and the mock within the tests' reach.
  return central as unknown as Central & typeof central;
}

async function startPhone() {
  const world = await startWorld();
  const { bluetooth } = world.server.toilets.add({ serialNumber: 'AB12' });
  const central = packageOver(world.bluetooth);
  const person = { allows: vi.fn(async () => true), switchesOn: vi.fn(async () => true) };
  // `bluetooth` in the returned world is still the simulated one, so tests can switch it while the
  // app uses this object.
  phone.bluetooth = new AndroidBluetooth(() => central, person);
  return { ...world, toilet: bluetooth, central, person };
}

async function findToilet() {
  const discovery = DiscoveredToiletDevice.createDiscovery();
  await discovery.scan();
  const found = await discovery.waitForPeripheral(5, ({ serialNumber }) => serialNumber === 'AB12');
  discovery.stopScan();
  return found!;
}

test('a toilet is found, takes a command and is lost', async () => {
  const { server, toilet, bluetoothRests } = await startPhone();
  const connection = await (await findToilet()).connect();
  await connection.start();
  expect(await connection.getDeviceInfo()).toMatchObject({ id: server.toilets.find('kyv-toilet-device.AB12')!.id });
  toilet.next('wifiList', { drop: true });
  await expect(connection.getWifiList()).rejects.toThrow(BleDeviceDisconnectedError);
  await bluetoothRests();
});

test.each([
  ['the virtual phone', startWorld, 7],
  ['the package', startPhone, 8],
])('somebody is weighed on the scale that calls out, over %s', async (_, start, dataId) => {
  const { server, bluetoothRests } = await start();
  const scale = { mac: 'C8:B:12:34:56:78', lastReceivedData: { isNew: () => true }, hold: vi.fn() };
  const connection = new TSECFatScaleConnection(scale as never);
  connection.start();
  server.measuringDevices.scale.frame = [0xc0, dataId, ...Buffer.from('028D1388000201C80B12345678', 'hex')];
  await expect.poll(() => connection.modal_result).toMatchObject({ data: [{ value: 65.3 }], extraData: { resistance: 500 } });
  connection.stop();
  await bluetoothRests();
});

test('a search that the phone turns down begins anew', async () => {
  const { central, bluetoothRests } = await startPhone();
  // The first start is refused after it seemed to succeed. The listener stays registered, so
  // `searchAgain` starts anew after 2000 ms and the toilet is still found.
  central.refusals.push(new Error('Too many searches in a row'));
  expect(await findToilet()).toBeDefined();
  await bluetoothRests();
});

test('two screens search at once, and each ends only its own search', async () => {
  const { toilet, bluetoothRests } = await startPhone();
  const heard = [vi.fn(), vi.fn()];
  const ends = heard.map(() => new AbortController());
  // Both calls share one `startDeviceScan`: the second finds `searching` already set. Two starts
  // would break the expectation in `packageOver`.
  await Promise.all(heard.map((hear, index) => phone.bluetooth.scan(hear, ends[index]!.signal)));
  await expect.poll(() => heard.every(({ mock }) => mock.calls.length > 1)).toBe(true);
  ends[0]!.abort();
  // Counted right after the first search ends. The second count must still grow, which shows that
  // the shared scan goes on, while the first must stay as it is.
  const [first, second] = heard.map(({ mock }) => mock.calls.length);
  await expect.poll(() => heard[1]!.mock.calls.length).toBeGreaterThan(second!);
  expect(heard[0]).toHaveBeenCalledTimes(first!);
  expect(heard[1]).toHaveBeenCalledWith(expect.objectContaining({ id: toilet.address }));
  ends[1]!.abort();
  await bluetoothRests();
});

test('Bluetooth that is switched off ends a search, and can be asked for again', async () => {
  const { bluetooth, person, bluetoothRests } = await startPhone();
  const discovery = DiscoveredToiletDevice.createDiscovery();
  await discovery.scan();
  bluetooth.turn('off');
  // Checked without waiting: the change of state has to pass through all the listeners before
  // `turn` returns.
  expect([phone.bluetooth.state, discovery.scanning]).toEqual(['off', false]);
  await bluetoothRests();
  // Only the next question is answered with no; after that the mock says yes again.
  person.switchesOn.mockResolvedValueOnce(false);
  await expect(phone.bluetooth.enable()).rejects.toThrow();
  bluetooth.turn('on');
  expect(await findToilet()).toBeDefined();
});

test('without the permission nothing is searched for or connected', async () => {
  const { toilet, person, bluetoothRests } = await startPhone();
  // Unlike the `Once` variant this answer stays, so scanning, connecting and enabling are each
  // refused. The question comes before the package is asked for anything.
  person.allows.mockResolvedValue(false);
  const hear = vi.fn();
  await expect(phone.bluetooth.scan(hear, new AbortController().signal)).rejects.toThrow('not allowed');
  await expect(phone.bluetooth.connect(toilet.address, { onValue: hear, onEnd: hear })).rejects.toThrow('not allowed');
  await expect(phone.bluetooth.enable()).rejects.toThrow();
  expect(hear).not.toHaveBeenCalled();
  await bluetoothRests();
});

test('a device that vanishes while it is being connected leaves no link', async () => {
  const { toilet, central, bluetoothRests } = await startPhone();
  const onEnd = vi.fn();
  const connect = () => phone.bluetooth.connect(toilet.address, { onValue() {}, onEnd });
  // Fails after `connectToDevice` has succeeded, so a link already exists and `connect` has to cut
  // it before it throws.
  central.discoverAllServicesAndCharacteristicsForDevice.mockRejectedValueOnce(new Error('Device disconnected'));
  await expect(connect()).rejects.toThrow('Device disconnected');
  await bluetoothRests();
  toilet.isNear = false;
  await expect(connect()).rejects.toThrow();
  // Neither attempt handed out a link, so its end must not be reported: the caller learns of the
  // failure from the rejection alone.
  expect(onEnd).not.toHaveBeenCalled();
});
