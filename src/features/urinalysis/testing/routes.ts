export interface QrTestRoutes {
  QRDevice: { deviceToken: string };
  QRStartTest: object | undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends QrTestRoutes {}
  }
}
