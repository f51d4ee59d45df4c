/** Only in a browser a covered screen takes the focus with it. */
export const ReadingPlace = () => null;
