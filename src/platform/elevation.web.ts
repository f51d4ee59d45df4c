/** The browser knows no elevation, so the shadow that a phone would draw for it. */
export const elevation = (height: number) =>
  height > 0 ? { boxShadow: `0 ${height / 2}px ${height * 1.5}px rgba(0, 0, 0, 0.16)` } : {};
