interface Scale {
  /** "Qn" for a quantity, "Ord" for a grade such as "-". */
  scale?: string;
  /** The bounds of a quantity, the lowest first; or the grades that are normal. */
  normalRange?: readonly (string | number)[];
}

interface NormalInfo {
  normal: boolean;
  indication?: 'low' | 'high';
}

/** Whether a value is as it should be. */
export function factNormalInfo(value: string | number | undefined, { scale, normalRange = [] }: Scale): NormalInfo {
  if (scale === 'Ord') return { normal: normalRange.length ? normalRange.includes(value ?? '') : value === '-' };
  if (scale !== 'Qn' || normalRange.length < 2) return { normal: true };
  const [measured, low, high] = [value, normalRange[0], normalRange.at(-1)].map((each) => parseFloat(String(each)));
  if (measured! < low!) return { normal: false, indication: 'low' };
  if (measured! > high!) return { normal: false, indication: 'high' };
  return { normal: true };
}
