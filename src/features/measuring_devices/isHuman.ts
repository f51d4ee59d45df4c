/** Generous, since a rare value that is true matters most. */
const BOUNDS = {
  Weight: [1, 500],
  BP_Sys: [30, 300],
  BP_Dias: [10, 250],
  HeartRate: [15, 250],
  SpO2: [30, 100],
  resistance: [50, 3000],
} as const;

/** Whether a person can have this value. What nobody can have is damaged, however sound its frame is. */
export function isHuman(term: keyof typeof BOUNDS, value: number) {
  const [least, most] = BOUNDS[term];
  return value >= least && value <= most;
}
