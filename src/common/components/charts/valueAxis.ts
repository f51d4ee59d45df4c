import type { ChartLabel } from './chartTypes';

/** On the left stand the labels; `edge` keeps the points of the first and the last hour whole. */
export const PLOT = { height: 240, top: 16, bottom: 32, left: 40, edge: 7 };

type Value = number | string;

/** Where a value stands from the top of the chart; nothing for one that is no value of the axis. */
export function valueAxis(scale: string | undefined, valueRange: readonly Value[]) {
  const room = PLOT.height - PLOT.top - PLOT.bottom;
  const at = (share: number) => PLOT.height - PLOT.bottom - Math.min(Math.max(share, 0), 1) * room;

  return (value: unknown) => {
    if (scale === 'Ord') {
      if (typeof value !== 'string' || !value) return undefined;
      // A word that the axis does not know stands at its lower end, rather than nowhere.
      return at(valueRange.length > 1 ? valueRange.indexOf(value) / (valueRange.length - 1) : 0.5);
    }
    const number = typeof value === 'string' && value.trim() ? Number(value) : value;
    if (typeof number !== 'number' || !Number.isFinite(number)) return undefined;
    const [low, high] = [Number(valueRange[0]), Number(valueRange.at(-1))];
    return at(high > low ? (number - low) / (high - low) : 0.5);
  };
}

export const labelValue = (label: ChartLabel) => (typeof label === 'object' ? label.value : label);
/** Where the plot begins: labels of more than four digits need more room. */
export function plotLeft(labels: readonly ChartLabel[] = []) {
  const longest = Math.max(0, ...labels.map((label) => widthOf(String(labelValue(label)))));
  return PLOT.left + Math.max(0, longest - 4) * DIGIT;
}

/** In digits; Chinese letters are twice as wide. */
const widthOf = (text: string) => [...text].reduce((sum, letter) => sum + (letter > '\xff' ? 2 : 1), 0);
const DIGIT = 7;

export const labelColor = (label: ChartLabel) => (typeof label === 'object' ? label.color : undefined);
