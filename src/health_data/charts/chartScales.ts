export const DEFAULT = { AXIS_FONTSIZE: 12, AXIS_TICKS: 5, MARGINLEFTRIGHT: 5, MARGINTOPBOTTOM: 10 } as const;

interface NiceScaleRange {
  minValue?: number | null;
  maxValue?: number | null;
  maxTicks?: number;
}

/** A tidy axis for a range of values: its steps are 1, 2 or 5 times a power of ten. */
export class NiceScale {
  tickSpacing = 0;
  tickExp = 0;
  lowerBound = 0;
  upperBound = 0;

  constructor({ minValue, maxValue, maxTicks = 6 }: NiceScaleRange = {}) {
    const min = minValue ?? maxValue ?? 0;
    this.span(min, maxValue ?? minValue ?? 1, maxTicks);
    // Two ends can be so near to each other that a step between them is lost in rounding.
    if (this.tickAfter(this.lowerBound) === this.lowerBound) this.span(min, min, maxTicks);
  }

  get ticks() {
    const ticks: number[] = [];
    for (let tick = this.lowerBound; tick <= this.upperBound; tick = this.tickAfter(tick)) ticks.push(tick);
    return ticks;
  }

  private span(from: number, to: number, maxTicks: number) {
    const [min, max] = from === to ? awayFromZero(from) : [from, to];
    this.tickSpacing = niceNumber(niceNumber(max - min, CEILING) / (Math.max(maxTicks, 2) - 1), ROUNDING);
    this.tickExp = Math.floor(Math.log10(this.tickSpacing));
    this.lowerBound = this._beautifyNumber(Math.floor(min / this.tickSpacing) * this.tickSpacing);
    this.upperBound = this._beautifyNumber(Math.ceil(max / this.tickSpacing) * this.tickSpacing);
  }

  private tickAfter(tick: number) {
    return this._beautifyNumber(tick + this.tickSpacing);
  }

  /** 0.6, not 0.6000000000000001. */
  _beautifyNumber(value: number) {
    return this.tickExp < 0 ? Number(value.toFixed(12)) : value;
  }
}

const awayFromZero = (value: number) => (value === 0 ? [0, 1] : [Math.min(value, 0), Math.max(value, 0)]) as [number, number];

/** Up to which fraction a number becomes 1, 2 or 5 times its power of ten; beyond, the next power. */
const CEILING = (fraction: number) => [1, 2, 5].find((digit) => fraction <= digit) ?? 10;
const ROUNDING = (fraction: number) => (fraction < 1.5 ? 1 : fraction < 3 ? 2 : fraction < 7 ? 5 : 10);

function niceNumber(value: number, digitOf: (fraction: number) => number) {
  const power = 10 ** Math.floor(Math.log10(value));
  return digitOf(value / power) * power;
}

/** Evenly spaced values between two ends, which are added where there is room for them. */
export function calculateTickValues<Value extends number | Date>(
  min: Value,
  max: Value,
  step?: number | null,
  ticks: number = DEFAULT.AXIS_TICKS,
): Value[] {
  const values = tickValues(Number(min), Number(max), step ?? stepFor(Number(max) - Number(min), ticks));
  return (min instanceof Date ? values.map((value) => new Date(value)) : values) as Value[];
}

function stepFor(span: number, ticks: number) {
  const rough = span / (ticks - 1);
  const power = 10 ** Math.floor(Math.log(rough) / Math.LN10);
  const fraction = rough / power;
  const distance = (digit: number) => Math.abs(digit - fraction);
  return [1, 2, 5].reduce((best, digit) => (distance(digit) < distance(best) ? digit : best)) * power;
}

function tickValues(min: number, max: number, step: number) {
  const decimals = String(step).match(/^-?\d+\.(\d+)$/)?.[1]?.length ?? 0;
  const scale = 10 ** decimals;
  const rounded = (value: number) => Math.round(value * scale) / scale;

  const scaledStep = step * scale;
  const rest = Math.floor(min * scale) % scaledStep;
  const values: number[] = [];
  const first = rounded((min * scale + (scaledStep - rest)) / scale);
  if (first < max) values.push(first);
  while (values.length && values.at(-1)! < max - step) values.push(rounded(values.at(-1)! + step));

  if (!values.length) return [min, max];
  if (values[0]! - min > step / 2) values.unshift(min);
  if (max - values.at(-1)! > step / 2) values.push(max);
  return values;
}

/** How wide a text is, counted in Latin letters. */
export const getByteLen = (text: string) =>
  Array.from({ length: text.length }, (_, index) => (text.charCodeAt(index) > 0xff ? 2 : 1)).reduce<number>(
    (sum, width) => sum + width,
    0,
  );
