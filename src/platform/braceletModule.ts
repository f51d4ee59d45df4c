/** A bracelet as its module is told of it. */
export interface ServedBracelet {
  mac: string;
  deviceType: string;
  /** Its maker's id. */
  deviceId: string;
}

export type BraceletEvent =
  'findDevice' | 'bindStateChange' | 'connectStatusChange' | 'batteryStatusChange' | 'receiveData' | 'deviceReady';

/** The maker's module, which talks to bracelets. It tells what comes of a command in its events. */
export interface BraceletModule {
  start(): void;
  search(): void;
  stopSearch(): void;
  bind(mac: string, extra: string): void;
  /** It serves the bracelet no more. */
  unbind(mac: string): void;
  /** It connects with these, and reports what they measure. */
  setDevices(bracelets: readonly ServedBracelet[]): void;
  removeDevices(): void;
  /** What the bracelet has collected arrives as events meanwhile. */
  syncData(mac: string): Promise<unknown>;
  updateConfig(mac: string, config: unknown): Promise<unknown>;
  on(event: BraceletEvent, listener: (payload: unknown) => void): () => void;
}

const missing = async (): Promise<never> => {
  throw new Error('This build has no module for bracelets');
};

export const noBraceletModule: BraceletModule = {
  start() {},
  search() {},
  stopSearch() {},
  bind() {},
  unbind() {},
  setDevices() {},
  removeDevices() {},
  syncData: missing,
  updateConfig: missing,
  on: () => () => {},
};
