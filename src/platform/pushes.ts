/** What a push service tells the app. Its fields depend on the service and the type. */
export interface AppPushEvent {
  provider: string;
  type: string;
  /** A JSON object whose fields count as fields of the event. */
  body?: string;
  extra?: { open_link?: string };
  open_link?: string;
  deviceToken?: string;
}

export interface Pushes {
  /** There is one listener for the life of the app. */
  listen(listener: (event: AppPushEvent) => void): void;
  /** Events that came before are kept, and come now. */
  setReady(): void;
  /** The number on the app's icon. */
  setBadgeNumber(number: number): void;
  /** Names the screens that a push can open, for those who try pushes out. */
  offerScreens(names: string[]): void;
}

export const noPushes: Pushes = { listen() {}, setReady() {}, setBadgeNumber() {}, offerScreens() {} };
