import type { ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { DeviceHeight, DeviceWidth } from './deviceSize';

/** A browser measures its edges once it has drawn. Without these it would draw nothing at first. */
const firstMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: DeviceWidth, height: DeviceHeight },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** Around a whole app: tells its screens, and the sheets over them, what the phone's bars cover. */
export const WindowEdges = ({ children }: { children: ReactNode }) => (
  <SafeAreaProvider initialMetrics={firstMetrics}>{children}</SafeAreaProvider>
);
