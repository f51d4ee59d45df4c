import type { Advertisement } from '../../../platform/bluetooth';
import { phone } from '../../../platform/phone';

const LENGTH = 15;
/** Stand before what the scale says: see `asOnAndroid`. */
const HEAD_BYTES = 2;

/** By its code, what a weight is divided by: jin and pounds become kilograms. */
const UNITS = [1, 2, 2.2];
const STONES = 3;
const DECIMALS = [10, 1, 100, 1];

/** A weighing, as the scale calls it out to everybody near it. */
export class TSECFatScaleAdvertisement {
  /** Changes with each new reading; repeats keep theirs. */
  readonly dataId: number;
  /** The person stands still. */
  readonly isStable: boolean;
  /** In kilograms. */
  readonly weight: number;
  /** Of the body, in ohms; 0 in shoes. */
  readonly resistance: number;
  /** Without leading zeros, as the account's scales are known by it. */
  readonly mac: string;

  static isScaleData(advertisement: Advertisement) {
    const frame = frameOf(advertisement);
    return frame.length >= LENGTH && frame[0] === 0xc0 && frame[6] === 0 && frame[7] === 2;
  }

  constructor(advertisement: Advertisement) {
    const [, dataId = 0, high = 0, low = 0, ohmsHigh = 0, ohmsLow = 0, , , properties = 0, ...mac] = frameOf(advertisement);
    this.dataId = dataId;
    this.isStable = (properties & 1) === 1;
    this.weight = inKilograms(high, low, properties);
    this.resistance = (ohmsHigh * 0x100 + ohmsLow) / 10;
    this.mac = mac.map((byte) => byte.toString(16).toUpperCase()).join(':');
  }
}

const frameOf = ({ advertising: { manufacturerData } }: Advertisement) => {
  const start = phone.platformName === 'ios' ? 0 : HEAD_BYTES;
  return manufacturerData?.bytes.slice(start, start + LENGTH) ?? [];
};

function inKilograms(high: number, low: number, properties: number) {
  if (high === 0xff && low === 0xff) return Infinity; // no number, though some units would make a likely one of it
  const unit = (properties >> 3) & 3;
  if (unit === STONES) return 6.35 * high + low / 10 / 2.2;
  return (high * 0x100 + low) / DECIMALS[(properties >> 1) & 3]! / UNITS[unit]!;
}
