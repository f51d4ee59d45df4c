/** From 0 to 1. Always the same for the same seed, so that every start shows the same life. */
export const chance = (seed: number) => Math.abs(Math.sin(seed * 12.9898) * 43758.5453) % 1;
