import { expect, test } from 'vitest';

import { ToiletDevice } from '../../../toilets/ToiletDevice';
import type { ToiletDeviceInfo } from '../../../toilets/toiletRecords';
import { HealthTestManager } from '../HealthTestManager';
import { DeviceTestController } from './DeviceTestController';

const inDays = (days: number) => Date.now() / 1000 + days * 24 * 3600;
const chip = (fields = {}) => ({ dipstick: { name: '基础芯片', left_count: 5, exp_date: inDays(1.2), ...fields } });
const box = { is_trash: true };

function controllerOf({ status, ...info }: Partial<ToiletDeviceInfo> = {}, manager = new HealthTestManager({} as never)) {
  const fit = { mode: 'URINE_TEST', work_state: 20, ecg: { enable: true, status: 'READY' }, ...status };
  const device = new ToiletDevice({ device_id: 't', slots: [chip(), box], ...info, status: fit }, {} as never);
  return new DeviceTestController(device, manager);
}
const linesOf = ({ states }: { states: readonly { text: string }[] }) => states.map(({ text }) => text);

test.each([
  [{}, []],
  [{ network_disconnected: true, is_init: true }, ['网络断开']],
  [{ is_init: true, status: { mode: 'FAULT' } }, ['设备故障']],
  [{ is_init: true }, ['正在初始化']],
])('of the toilet as a whole, only the first obstacle is named: %j', (info, lines) => {
  expect(linesOf(controllerOf(info))).toEqual(lines);
});

test.each([
  [{ trash_full: true, status: { urinalysis_enable: false, water_pressure: false } }, ['尿检关', '回收盒已满', '水压不足']],
  [{ trash_unmounted: true, status: { door_closed: false, work_state: 3 } }, ['无回收盒', '仓门未关闭', '不可用']],
  [{ is_working: true, status: { work_state: 3 } }, []],
  [{ is_init: true, status: { work_state: 3 } }, []],
])('every obstacle of the urinalysis is named, and again for each chip: %j', (info, lines) => {
  const { modules, testItems } = controllerOf(info);
  expect(linesOf(modules[0]!)).toEqual(lines);
  expect(linesOf(testItems[0]!)).toEqual([...lines, '5片 | 2天过期']);
  expect(testItems[0]!.available).toBe(!lines.length);
});

test.each([
  [chip({ left_count: 0, expired: true }), '基础尿检', '芯片已用尽'],
  [chip({ expired: true }), '基础尿检', '芯片已过期'],
  [chip({ exp_date: inDays(-1) }), '基础尿检', '芯片已过期'],
  [chip({ name: '芯片', exp_date: undefined }), '尿液检测', '5片'],
  [{}, '尿液检测', '未挂载芯片'],
])('a chip says what is left of it: %j', (slot, title, line) => {
  const [item] = controllerOf({ slots: [slot] }).testItems;
  expect([item!.title, ...linesOf(item!)]).toEqual([title, line]);
});

test.each([
  [
    [chip(), box],
    ['SLOT_LEFT', 'ECG_2'],
  ],
  [
    [chip(), chip()],
    ['SLOT_LEFT', 'SLOT_RIGHT', 'ECG_2'],
  ],
  [
    [box, chip(), chip()],
    ['URINE_2', 'URINE_2', 'ECG_2'],
  ],
])('each chip and the ECG can be started', (slots, icons) => {
  expect(controllerOf({ slots }).testItems.map(({ icon }) => icon)).toEqual(icons);
});

test('an ECG module can be off or without power, and other toilets have none', () => {
  const ecg = { enable: false, status: 'UNKNOWN' };
  expect(linesOf(controllerOf({ status: { ecg } }).testItems[1]!)).toEqual(['生物电关', '模块故障']);
  expect(controllerOf({ status: { ecg: undefined } }).modules).toHaveLength(1);
});

test('a test shows at the chip that it uses, keeps the other chip waiting, and leaves other toilets alone', () => {
  const manager = new HealthTestManager({} as never);
  const ofChip = (box_index?: number) => ({ id: String(box_index), test_type: 'urinalysis', start_params: { box_index } });
  const { modules, testItems } = controllerOf({ slots: [box, chip(), chip()] }, manager);
  const current = () => testItems.map(({ currentTest }) => currentTest?.id);

  manager.initTest({ ...ofChip(1), test_provider: 'device:other' });
  manager.initTest({ ...ofChip(), test_provider: 'device:t' });
  expect(current()).toEqual([undefined, undefined, undefined]);
  manager.initTest({ ...ofChip(2), test_provider: 'device:t' });
  expect(current()).toEqual([undefined, '2', undefined]);
  expect(modules.map(({ isWorking }) => isWorking)).toEqual([true, false]);
});

test("a toilet is in nobody's way while it can test, or makes the test of this very person", () => {
  const manager = new HealthTestManager({} as never);
  const isBlocked = (info: Partial<ToiletDeviceInfo>) => controllerOf({ slots: [chip(), chip()], ...info }, manager).isBlocked;
  expect([{}, { status: { door_closed: false } }, { is_working: true }].map(isBlocked)).toEqual([false, true, true]);
  manager.initTest({ id: 'own', test_type: 'urinalysis', test_provider: 'device:t', start_params: { box_index: 0 } });
  expect(isBlocked({ is_working: true })).toBe(false);
});
