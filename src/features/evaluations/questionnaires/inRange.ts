/** Whether a number lies in an interval such as "[18,60]", "(0,10)" or "[,100)". A side without a number is open. */
export function inRange(value: number | null, range: string) {
  if (value === null) return false;
  const [lower = '', upper = ''] = range.split(',').map((part) => part.trim());
  const least = boundOf(lower.slice(1), -Number.MAX_VALUE);
  const most = boundOf(upper.slice(0, -1), Number.MAX_VALUE);
  return (lower.startsWith('[') ? value >= least : value > least) && (upper.endsWith(']') ? value <= most : value < most);
}

function boundOf(digits: string, open: number) {
  const bound = parseFloat(digits);
  return Number.isNaN(bound) ? open : bound;
}
