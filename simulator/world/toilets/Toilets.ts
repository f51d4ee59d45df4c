import type { Dipstick } from '../../../src/features/toilets/toiletRecords';
import { clock } from '../../clock';
import { Refusal } from '../../server/answers';
import type { Simulator } from '../../Simulator';
import type { Account } from '../Accounts';
import type { World } from '../World';
import type { Reader } from './Reader';
import { testItems } from './testItems';
import { Toilet, type ToiletStatus } from './Toilet';
import { toiletCommands } from './toiletCommands';
import { toiletRoutes } from './toiletRoutes';

const DAY_SECS = 24 * 3600;
/** Somebody else who uses the same toilet. */
const OTHER = 'family-member';

interface NewToilet {
  serialNumber: string;
  /** The uid of the account that it is added to. */
  owner?: string;
  model?: 'v1' | 'vB';
  name?: string;
  chips?: Dipstick[];
  /** Some take the used chips back through the slot beside the new ones. */
  hasBoxSlot?: boolean;
  status?: ToiletStatus;
}

/** Thirty chips of the common kind, new unless told otherwise. */
export const chips = (fields: Dipstick = {}): Dipstick => ({
  name: '基础芯片',
  category_id: 'toilet_dipstick_v60',
  left_count: 30,
  max_count: 30,
  prd_date: clock.unix() - 60 * DAY_SECS,
  exp_date: clock.unix() + 300 * DAY_SECS,
  ...fields,
});

/** The addresses of one maker, one after the other. */
const macAddress = (number: number) => `A4:C1:38:0B:${(0x5ef1 + number).toString(16).replace(/^../, '$&:')}`.toUpperCase();

/** Every toilet that the maker has sold. */
export class Toilets implements World {
  readonly routes = [...toiletRoutes(this), ...toiletCommands(this)];
  private readonly toilets: Toilet[] = [];
  private nextLabel = 5678;

  constructor(private readonly simulator: Simulator) {}

  add({ serialNumber, owner, model = 'vB', name = '智能马桶', chips: mounted = [chips()], status, ...more }: NewToilet) {
    const { hasBoxSlot = model === 'v1' } = more;
    const device_id = `kyv-toilet-device.${serialNumber}`;
    if (this.find(device_id)) throw new Error(`There is a toilet ${serialNumber} already`);
    const number = 2 * this.toilets.length;
    const slots = mounted.map((dipstick) => ({ is_trash: false, dipstick }));
    const state = {
      device_id,
      name,
      model: `device.kyv-toilet-device-${model}`,
      serial_number: serialNumber,
      brand_name: '澜栖',
      slots: hasBoxSlot ? [...slots, { is_trash: true }] : slots,
      trash_full: false,
      trash_unmounted: false,
      test_items: testItems,
      new_test_items: testItems,
      supported_controllers: model === 'vB' ? [{ pairing: 'by_user' }] : [],
      errors: [],
      network_disconnected: false,
      is_init: false,
      status: {
        firmware_version: model === 'vB' ? '3.2.1' : '1.8.4',
        network: { mac_addr: macAddress(number), ip: '192.168.1.23', essid: 'HOME-5G' },
        ble: { mac: macAddress(number + 1) },
        door_closed: true,
        water_pressure: true,
        mode: 'URINE_TEST',
        work_state: 20,
        ...(model === 'vB' && { urinalysis_enable: true, autoclean_time: '0300', ecg: { status: 'READY', enable: true } }),
        ...status,
      },
    };
    const toilet = new Toilet(state, this.simulator);
    toilet.owner = owner;
    this.toilets.push(toilet);
    // A search lists them as it hears them, and a free one is what people search for.
    this.simulator.bluetooth.devices[owner ? 'push' : 'unshift'](toilet.bluetooth);
    this.show();
    return toilet;
  }

  fillDemoAccount({ uid }: Account) {
    const bedroom = this.add({
      serialNumber: '2301BBBK0017',
      owner: uid,
      name: '主卧马桶',
      chips: [chips({ left_count: 18 })],
      hasBoxSlot: true,
      status: { auth_code: '7c1e90' },
    });
    this.shareWithFamily(bedroom, uid);
    const guests = this.add({ serialNumber: '1906BBBK0242', owner: uid, name: '客卫马桶', model: 'v1' });
    guests.state.supported_controllers = [{ pairing: 'by_user' }];
    // Waits to be paired with it.
    this.simulator.readers.add({ version: 1 });
    // Belongs to an organisation, which wants to see the tests.
    this.add({
      serialNumber: '2308BBBK0451',
      owner: uid,
      name: '社区中心马桶',
      chips: [chips(), chips({ name: '孕期芯片', category_id: 'toilet_dipstick_v70', left_count: 3 })],
    });
    const far = this.add({ serialNumber: '1904BBBK0108', owner: uid, name: '老家马桶', model: 'v1' });
    far.state.network_disconnected = true;
    this.keepOneFree();
  }

  /** So that every new account finds one to add. The eight digits on the label of the first are 12345678. */
  keepOneFree() {
    if (this.toilets.every(({ owner }) => owner)) this.add({ serialNumber: `1234BBBK${this.nextLabel++}` });
  }

  /** The reader beside it knows a finger of the person and one of somebody else, and both have their time. */
  private shareWithFamily({ state }: Toilet, uid: string) {
    const reader = this.simulator.readers.add();
    const [common, heart] = testItems.map((item) => [item]);
    for (const page of [1, 2, 3, 4]) reader.pages.add(page);
    state.remote_controller = {
      ...reader.record,
      fingerprints: [
        { id: 'own-finger', title: '手指 1', uid, pages: [1, 2], test_items: common },
        { id: 'other-finger', title: '手指 1', uid: OTHER, pages: [3, 4], test_items: heart },
      ],
      keys: [{ index: 2, uid: OTHER, test_items: heart }],
    };
    state.auto_testing_times = [
      { uid, testing_time: '0700', duration: 30 },
      { uid: OTHER, testing_time: '0830', duration: 60 },
    ];
  }

  /** Nobody hears of it when no toilet has that Bluetooth address. */
  pair(address: string, reader: Reader) {
    const toilet = this.toilets.find(({ state }) => state.status.ble?.mac?.toLowerCase() === address);
    toilet?.pair(reader.record);
  }

  /** Somebody presses a key of a reader, or the person puts a finger on it. What is bound to neither does nothing. */
  startBy({ address, pages }: Reader, key?: number) {
    const toilet = this.toilets.find(({ state }) => state.remote_controller?.mac_addr === address);
    const { keys = [], fingerprints = [] } = toilet?.state.remote_controller ?? {};
    const isKnown = (finger: (typeof fingerprints)[number]) =>
      finger.uid === toilet?.owner && finger.pages?.every((page) => pages.has(page));
    const { uid, test_items = [] } = (key ? keys.find(({ index }) => index === key) : fingerprints.find(isKnown)) ?? {};
    if (uid) toilet?.start({ uid, type: test_items[0]?.type === 'ecg' ? 'ecg' : 'urinalysis' });
  }

  find(id: unknown) {
    return this.toilets.find((toilet) => toilet.id === id);
  }

  /** One of the account's own. */
  of(uid: string, id: string) {
    const toilet = this.find(id);
    if (toilet?.owner !== uid) throw new Refusal(404, 'NotFound', `The account has no toilet ${id}`);
    return toilet;
  }

  ownedBy(uid: string) {
    return this.toilets.filter(({ owner }) => owner === uid);
  }

  switchOff() {
    this.toilets.forEach(({ service }) => service.close());
  }

  /** Tells phone pages how all of them are. */
  show() {
    this.simulator.events.show(
      'toilets',
      this.toilets.map(({ state, owner, tests, bluetooth: { isOn, isNear }, service }) => ({
        ...state,
        isFree: !owner,
        tests: [...tests.values()],
        bluetooth: { isOn, isNear },
        service: service.behaviour,
      })),
    );
  }
}
