import { NavigationContainer, useNavigationContainerRef, type NavigationState } from '@react-navigation/native';
import { useLayoutEffect, type ReactNode } from 'react';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { DeviceHeight, DeviceWidth } from '../common/components/deviceSize';
import { phone } from '../platform/phone';

interface AppNavigationContainerProps {
  onStateChange?: (state?: NavigationState) => void;
  children: ReactNode;
}

/** Else the navigator makes an address of all that a screen was opened with, and the app ends where a text cannot be in one. */
const withoutAddresses = { enabled: false, prefixes: [] };

/** A browser measures its edges once it has drawn. Without these it would draw nothing at first. */
const firstMetrics = initialWindowMetrics ?? {
  frame: { x: 0, y: 0, width: DeviceWidth, height: DeviceHeight },
  insets: { top: 0, bottom: 0, left: 0, right: 0 },
};

/** Holds a stack. Its screens open each other, and the tabs, by name from anywhere. */
export function AppNavigationContainer({ onStateChange, children }: AppNavigationContainerProps) {
  const navigation = useNavigationContainerRef();

  // Subscribed before any screen's own effects, so that a screen is asked first.
  useLayoutEffect(
    () =>
      phone.backButton.subscribe(() => {
        if (!navigation.canGoBack()) return false;
        navigation.goBack();
        return true;
      }),
    [navigation],
  );

  return (
    <SafeAreaProvider initialMetrics={firstMetrics}>
      <NavigationContainer
        ref={navigation}
        navigationInChildEnabled
        linking={withoutAddresses}
        documentTitle={{ enabled: false }}
        onStateChange={onStateChange}
      >
        {children}
      </NavigationContainer>
    </SafeAreaProvider>
  );
}
