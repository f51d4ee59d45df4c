/** What is wrong with a typed number. Nothing as long as there is none. */
export function rangeHint(text: string, [low, high]: readonly [low: number, high: number]) {
  const value = parseFloat(text);
  if (value > high) return '高于合理范围';
  return value < low ? '低于合理范围' : '';
}

/** From infants on. A height in metres lies below. */
const BODY_BOUNDS = { height: [30, 250], weight: [2, 500] } as const;

/** The same for somebody's height in centimetres, or weight in kilograms. */
export const bodyHint = (of: keyof typeof BODY_BOUNDS, text: string) => rangeHint(text, BODY_BOUNDS[of]);
