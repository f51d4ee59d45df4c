export const PAGE_SIDES = 28;
/** The left corner below the buttons stays free. */
export const PAGE_BOTTOM = 56;
