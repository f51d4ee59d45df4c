/** Holds the place of a view that is still to come. */
export const ComingDay = () => null;
