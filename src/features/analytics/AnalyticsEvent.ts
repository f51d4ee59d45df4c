/** What somebody did, or what happened to the app. */
export interface AnalyticsEvent {
  type: string;
  /** In seconds. */
  at?: number;
  [field: string]: unknown;
}
