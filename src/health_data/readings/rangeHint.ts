/** What is wrong with a typed number. Nothing as long as there is none. */
export function rangeHint(text: string, [low, high]: readonly [low: number, high: number]) {
  const value = parseFloat(text);
  if (value > high) return '高于合理范围';
  return value < low ? '低于合理范围' : '';
}
