/*
 * Checks how the bytes of a scale's advertisement and of a blood pressure meter's message become
 * values, and that damaged or implausible ones are turned down. Frames are written as hex text,
 * which `bytes` makes into numbers. The scale's reader depends on the installed phone's platform,
 * so Android is installed before each test.
 */
import { beforeEach, expect, test } from 'vitest';

import { createMemoryPhone } from '../../platform/memory/memoryPhone';
import { installPhone } from '../../platform/phone';
import { readFrame } from './meter/sphygmomanometerFrame';
import { TSECFatScaleAdvertisement } from './scale/TSECFatScaleAdvertisement';

const bytes = (text: string) => text.split(' ').map((byte) => parseInt(byte, 16));
const WEIGHING = 'C0 07 02 8D 13 88 00 02 01 C8 0B 12 34 56 78';
const PRESSURE = 'FF FE 0D 46 55 80 78 00 50 48 17 05 11 09 1E';

/**
 * Two bytes stand before the frame by default; the iOS test passes an empty list instead.
 */
const heard = (frame: readonly number[], before = [0x10, 0xff]) => ({
  id: 'C8:0B:12:34:56:78',
  advertising: { manufacturerData: { bytes: [...before, ...frame] } },
});
const installOn = (platformName: 'android' | 'ios') => installPhone(createMemoryPhone({ platformName }).phone);

beforeEach(() => installOn('android'));

// The ninth byte changes how the weight is read. 02 8D is 653, which gives 65.3 kg in the first
// case, but 6.53 pounds, divided by 2.2, in the second.
test.each([
  ['in kilograms', WEIGHING, 65.3],
  ['in pounds, with two decimals', 'C0 07 02 8D 13 88 00 02 15 C8 0B 12 34 56 78', 2.9681818181818183],
  ['in stones and pounds', 'C0 07 0A 32 13 88 00 02 19 C8 0B 12 34 56 78', 65.77272727272727],
  ['in jin, without decimals', 'C0 07 00 82 13 88 00 02 0B C8 0B 12 34 56 78', 65],
])('a weighing %s', (_, frame, weight) => {
  expect(TSECFatScaleAdvertisement.isScaleData(heard(bytes(frame)))).toBe(true);
  const expected = { dataId: 7, weight, resistance: 500, isStable: true, mac: 'C8:B:12:34:56:78' };
  expect(new TSECFatScaleAdvertisement(heard(bytes(frame)))).toEqual(expected);
});

test('on iOS nothing stands before the weighing', () => {
  installOn('ios');
  expect(new TSECFatScaleAdvertisement(heard(bytes(WEIGHING), [])).weight).toBe(65.3);
});

test('the meter tells two pressures in mmHg, the pulse, and what went wrong', () => {
  const values = (frame: string) => {
    const message = readFrame(bytes(frame));
    return message?.type === 'result' ? [message.time, ...message.data.map(({ value }) => value)] : message;
  };
  expect(values(PRESSURE)).toEqual(['23-5-17 9:30', '+', 120, 80, 72]);
  // 0x10 and 0x0B are 16 and 11 kPa, which come out as 120 and 83 mmHg.
  const inKilopascals = 'FF FE 0D 59 55 40 10 00 0B 48 17 05 11 09 1E';
  expect(values(inKilopascals)).toEqual(['23-5-17 9:30', '-', 120, 83, 72]);
  expect(values('FF FE 04 5D 56 03')).toMatchObject({ errCode: 3, errMsg: expect.stringContaining('未测量到有效的脉搏') });
  expect(values('FF FE 04 63 56 09')).toMatchObject({ errMsg: '未知错误' });
});

test('a meter frame with one changed byte says nothing, nor does a short one whose sum is right', () => {
  const frame = bytes(PRESSURE);
  // Each of the 15 bytes is changed in three ways, and none of the changes is a multiple of 256,
  // so the sum can never come out right again.
  const changed = frame.flatMap((_, index) => [1, 7, 255].map((change) => frame.with(index, (frame[index]! + change) % 256)));
  for (const damaged of changed) expect(readFrame(damaged)).toBeUndefined();
  // The length byte counts itself and all that follows. Here it says 5 where 4 bytes stand; in the
  // next frame it fits, but a result needs more bytes.
  expect(readFrame(bytes('FF FE 05 DA 55 80'))).toBeUndefined();
  expect(readFrame(bytes('FF FE 04 D9 55 80'))).toBeUndefined();
});

// The refused rows include a first pressure below the second, a pulse of 0, and 120 kPa, which
// would be about 900 mmHg.
test.each([
  [[0, 0, 0, 0, 0], false],
  [[0, 255, 0, 255, 255], false],
  [[0, 80, 0, 120, 72], false],
  [[0, 120, 0, 80, 0], false],
  [[0x40, 120, 0, 80, 72], false], // in kilopascals
  [[0, 255, 0, 160, 220], true],
  [[0, 55, 0, 25, 28], true],
])('a sound frame with the values %j is a blood pressure: %s', (values, isResult) => {
  const message = [0x55, ...values, 23, 5, 17, 9, 30];
  // The sum starts with the length byte 0x0d and keeps its lowest 8 bits. As it is right in every
  // row, only the values decide.
  const checksum = message.reduce((sum, byte) => sum + byte, 0x0d) % 0x100;
  expect(readFrame([0xff, 0xfe, 0x0d, checksum, ...message]) !== undefined).toBe(isResult);
});

test('whatever is in the air, nothing throws, and a weight is a number', () => {
  const anyByte = () => Math.floor(Math.random() * 256);
  for (let round = 0; round < 10_000; round++) {
    const [weighing, pressure] = [WEIGHING, PRESSURE].map((text) => {
      // Every third round cuts the frame to between 0 and 15 bytes; the others keep it whole. Then
      // about one byte in ten is replaced.
      const frame = bytes(text).slice(0, round % 3 ? undefined : anyByte() % 16);
      return frame.map((byte) => (Math.random() < 0.1 ? anyByte() : byte));
    });
    readFrame(pressure!);
    const advertisement = heard(weighing!);
    if (TSECFatScaleAdvertisement.isScaleData(advertisement)) {
      // NaN would fail this comparison, too.
      expect(new TSECFatScaleAdvertisement(advertisement).weight).toBeGreaterThanOrEqual(0);
    }
  }
  // One byte short of the full 15 is already no weighing.
  expect(TSECFatScaleAdvertisement.isScaleData(heard(bytes(WEIGHING).slice(0, 14)))).toBe(false);
  expect(TSECFatScaleAdvertisement.isScaleData({ id: 'headphones', advertising: {} })).toBe(false);
});
