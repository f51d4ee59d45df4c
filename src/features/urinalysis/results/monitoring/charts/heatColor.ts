interface HeatRange {
  /** The value of the first colour. */
  min: number;
  /** From one colour to the next. */
  step: number;
}

/** The colour of a value: white for none, and that of the lower step between two. */
export function getColor(value: number | null | undefined, { min, step }: HeatRange, heatColors: readonly string[]) {
  if (!value) return 'white';
  if (value < min) return heatColors[0]!;
  const place = Math.floor((value - min) / step);
  return place < heatColors.length ? heatColors[place]! : heatColors.at(-1)!;
}
