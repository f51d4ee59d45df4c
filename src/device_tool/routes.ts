import type { ToiletTestTask } from './toilet_test/ToiletTestTask';

interface NewTask {
  serialNumber: string;
  /** Takes the place of going back one screen. */
  goBack?: () => void;
}

export interface DeviceToolRoutes {
  TestingHome: undefined;
  TestingScan: undefined;
  /** Both lie in `TestingScan`. */
  TestingScanStep: undefined;
  TestingSNStep: NewTask;
  TestingToiletTask: { task: ToiletTestTask } | NewTask;
  /** Hears with one of the functions how it has ended. */
  TestingRCPairing: { task: ToiletTestTask; resolve: (outcome?: { cancel: true }) => void; reject: (error: unknown) => void };
  TestingFingerprintRegister: { debugDeviceMode: true };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DeviceToolRoutes {}
  }
}
