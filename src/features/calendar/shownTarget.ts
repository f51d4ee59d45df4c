/** Targets in seconds are read as minutes. */
export const shownTarget = ({ target, unit }: { target: number; unit: string }) =>
  unit === 'second' ? { value: target / 60, unit: '分钟' } : { value: target, unit };
