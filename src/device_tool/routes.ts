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
  TestingFingerprintRegister: { debugDeviceMode: true };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends DeviceToolRoutes {}
  }
}
