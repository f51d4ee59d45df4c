/** A service of others that counts what people do. It learns names, and nothing else. */
export interface OutsideAnalytics {
  onEvent(name: string): void;
  onPageStart(name: string): void;
  onPageEnd(name: string): void;
}

/** No service is chosen. */
export const noOutsideAnalytics: OutsideAnalytics = { onEvent() {}, onPageStart() {}, onPageEnd() {} };
