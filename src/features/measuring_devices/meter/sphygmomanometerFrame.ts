/*
 * Turns the raw bytes of a blood-pressure meter into a result or an error message. readFrame
 * checks the envelope first, and only a whole frame with the right checksum reaches resultOf or
 * errorOf. Values that no person has make the entire result undefined.
 */
import { rounded } from '../../../ground/rounded';
import { isHuman } from '../isHuman';
import type { TPResultItem } from '../measuring/Reading';

const START = [0xff, 0xfe];
const RESULT = { command: 0x55, length: 15 };
const ERROR = { command: 0x56, length: 6 };
const MMHG_PER_KPA = 7.5006168;

const ERRORS: Record<number, string> = {
  1: '测量中气袋没有绑好，请按照说明书正确使用血压仪',
  2: '气袋压力过大，请按照说明书正确使用血压仪',
  3: '未测量到有效的脉搏，请按照说明书正确使用血压仪',
  4: '测量中须保持安静，切勿摇动、讲话、吃东西',
  5: '请按照说明书正确使用血压仪，测量中须保持安静，切勿摇动、讲话、吃东西等',
  6: '血压仪电量不足，请更换电池或接上电源',
  7: 'EEPROM有误，重新测量或联系工作人员',
};

type MeterMessage =
  /** `time` is that of the meter's own clock, to the minute. It tells a repeat from a new measurement. */
  { type: 'result'; data: TPResultItem[]; time: string } | { type: 'error'; errCode: number; errMsg: string };

/** What the meter says with these bytes. Nothing when they are damaged, or say something else. */
export function readFrame(frame: readonly number[]): MeterMessage | undefined {
  // Two start bytes, length, checksum, command, then the payload. The length leaves out the start
  // bytes, so a result of 15 bytes says 13.
  const [, , length = 0, checksum, command, ...payload] = frame;
  const isWhole = START.every((byte, index) => frame[index] === byte) && length === frame.length - START.length;
  // The checksum covers the length and all from the command on: FF FE 04 5B 56 01 is whole, as 04
  // + 56 + 01 = 5B.
  const sum = frame.slice(4).reduce((total, byte) => total + byte, length);
  if (!isWhole || checksum !== sum % 0x100) return undefined;
  if (command === RESULT.command && frame.length === RESULT.length) return resultOf(payload);
  if (command === ERROR.command && frame.length === ERROR.length) return errorOf(payload);
  return undefined;
}

function resultOf([flags = 0, high = 0, , low = 0, rate = 0, ...clock]: number[]): MeterMessage | undefined {
  const [year, month, day, hour, minute] = clock;
  // A meter set to kPa is converted first, so the limits below are those of mmHg: 16 kPa is about
  // 120.
  const toMmHg = flags & 0x40 ? MMHG_PER_KPA : 1;
  const [systolic, diastolic] = [rounded(high * toMmHg), rounded(low * toMmHg)];
  const isPressure = isHuman('BP_Sys', systolic) && isHuman('BP_Dias', diastolic) && systolic > diastolic;
  if (!isPressure || !isHuman('HeartRate', rate)) return undefined;
  return {
    type: 'result',
    time: `${year}-${month}-${day} ${hour}:${minute}`,
    data: [
      { id: 'ARR', name: '心率不齐', value: flags & 0x80 ? '+' : '-' },
      { id: 'BP_Sys', name: '收缩压', value: systolic },
      { id: 'BP_Dias', name: '舒张压', value: diastolic },
      { id: 'HeartRate', name: '心率', value: rate, unit: '次/分' },
    ],
  };
}

/**
 * An unlisted code keeps its number and gets the general text.
 */
const errorOf = ([errCode = 0]: number[]): MeterMessage => ({
  type: 'error',
  errCode,
  errMsg: ERRORS[errCode] ?? '未知错误',
});
