/** As people round: halves go up, also where the computer holds a hair less than a half. */
export function rounded(value: number, decimals = 0) {
  const scale = 10 ** decimals;
  return Math.round(Number((value * scale).toPrecision(12))) / scale;
}
