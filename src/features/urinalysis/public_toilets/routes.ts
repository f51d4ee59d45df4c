import type { ToiletStart } from './ToiletStart';

export interface QrTestRoutes {
  QRDevice: { deviceToken: string };
  /** A live object, which no link can bring: a test has to be paid, so only a tap may start one. */
  QRStartTest: { start: ToiletStart };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends QrTestRoutes {}
  }
}
