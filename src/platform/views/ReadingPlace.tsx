/** Android's own screen readers find their place on a screen by themselves. */
export const ReadingPlace = () => null;
