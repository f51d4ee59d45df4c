import { anyId, flag, listOf, number, recordOf, text, unixTime, type Read, type Reader } from '../../ground/readers';
import { isDayTime } from './dayTime';

const dayTime: Reader<string> = (value) => (isDayTime(text(value) ?? '') ? (value as string) : undefined);

const urineAvailableState = recordOf({}, { state: text, title: text, available: flag });

/** A test that a toilet offers. */
export const urineTestItem = recordOf(
  {},
  {
    id: anyId,
    name: text,
    subtitle: text,
    /** Groups the items from which those of a key or a finger are chosen. */
    type: text,
    /** Seconds. */
    duration: number,
    for_people: text,
    report_type: text,
    /** `module` is "urinalysis" or "ECG", `type` the kind of chip that it uses up. */
    modules: listOf(recordOf({}, { module: text, type: text })),
    item_available_state: recordOf({}, { available: flag }),
  },
);

/** The chips in one slot. */
export const dipstick = recordOf(
  {},
  {
    name: text,
    category_id: anyId,
    left_count: number,
    max_count: number,
    expired: flag,
    /** Unix seconds, as the next one. */
    prd_date: unixTime,
    exp_date: unixTime,
  },
);

const soundSlot = recordOf({}, { is_trash: flag, dipstick });
/** Tests name a slot by its place, so a damaged one still takes up its own. */
const chipSlot = (value: unknown): NonNullable<Read<typeof soundSlot>> => soundSlot(value) ?? {};

/** `created_time` in Unix seconds. */
const boundTests = { uid: anyId, test_items: listOf(urineTestItem), created_time: number };

const remoteController = recordOf(
  {},
  {
    model: text,
    name: text,
    mac_addr: text,
    /** Has an entry `fingerprints` when the reader takes fingers. */
    modules: recordOf({}, {}),
    /** "by_user" when people pair the reader with the app. */
    pairing: text,
    fingerprints: listOf(recordOf({ id: anyId }, { ...boundTests, title: text, pages: listOf(number) })),
    keys: listOf(recordOf({ index: number }, boundTests)),
  },
);

const toiletStatus = recordOf(
  {},
  {
    firmware_version: text,
    network: recordOf({}, { ip: text, essid: text, mac_addr: text }),
    ble: recordOf({}, { mac: text }),
    door_closed: flag,
    water_pressure: flag,
    /** "URINE_TEST", unless something is wrong with the toilet. */
    mode: text,
    /** The key that starts tests over Bluetooth. */
    auth_code: text,
    /** Only toilets with a switch for urinalysis have it. */
    urinalysis_enable: flag,
    /** `status` is "UNKNOWN" without power, "WORKING" while it measures. */
    ecg: recordOf({}, { status: text, enable: flag }),
    /** HHmm. */
    autoclean_time: text,
    /** Unix seconds of the toilet's last report. */
    last_update_time: number,
    work_state: number,
  },
);

/** A toilet as the server describes it. */
export const toiletDeviceInfo = recordOf(
  { device_id: anyId },
  {
    name: text,
    model: text,
    serial_number: text,
    brand_name: text,
    brand_service_tel: text,
    status: toiletStatus,
    slots: listOf(chipSlot),
    trash_full: flag,
    trash_unmounted: flag,
    urine_available_state: urineAvailableState,
    dipstick_categories: listOf(recordOf({ id: anyId }, { name: text, urine_available_state: urineAvailableState })),
    test_items: listOf(urineTestItem),
    /** The tests that keys and fingers can start. */
    new_test_items: listOf(urineTestItem),
    remote_controller: remoteController,
    supported_controllers: listOf(recordOf({}, { pairing: text })),
    errors: listOf(recordOf({ id: anyId }, { time: unixTime, message: text })),
    network_disconnected: flag,
    is_init: flag,
    is_working: flag,
    is_auto_testing: flag,
    /** Everybody's times: `testing_time` is the start as HHmm, `duration` in minutes. */
    auto_testing_times: listOf(recordOf({ testing_time: dayTime, duration: number }, { uid: anyId })),
  },
);

export type ToiletDeviceInfo = Read<typeof toiletDeviceInfo>;
export type UrineAvailableState = Read<typeof urineAvailableState>;
export type UrineTestItem = Read<typeof urineTestItem>;
export type Dipstick = Read<typeof dipstick>;
export type ChipSlot = Read<typeof chipSlot>;
export type ToiletDeviceError = NonNullable<ToiletDeviceInfo['errors']>[number];
export type AutoTestTime = NonNullable<ToiletDeviceInfo['auto_testing_times']>[number];
export type RemoteControllerRecord = Read<typeof remoteController>;
export type EcgModule = NonNullable<NonNullable<ToiletDeviceInfo['status']>['ecg']>;

/** What the app tells a toilet by way of the server. The toilet carries it out in its own time. */
export interface DeviceCommandMessage {
  type: string;
  title: string;
  priority: number;
  content: object;
}
