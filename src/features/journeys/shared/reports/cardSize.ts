/** Above each report of a journey. */
export const CARD_GAP = 24;

export const cardSizeIn = ({ width }: { width: number }) => ({
  width: width - 32,
  height: width > 500 ? 200 : (192 * (width - 32)) / 343,
});
