/** The stretches of time that a chart can show at once. */
export const TIME_SCALES = {
  day: { name: '日' },
  week: { name: '周' },
  month: { name: '月' },
};

export type TimeScale = keyof typeof TIME_SCALES;
