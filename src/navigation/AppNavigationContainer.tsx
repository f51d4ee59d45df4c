import { NavigationContainer, useNavigationContainerRef, type NavigationState } from '@react-navigation/native';
import { useLayoutEffect, type ReactNode } from 'react';

import { phone } from '../platform/phone';

interface AppNavigationContainerProps {
  onStateChange?: (state?: NavigationState) => void;
  children: ReactNode;
}

/** Else the navigator makes an address of all that a screen was opened with, and the app ends where a text cannot be in one. */
const withoutAddresses = { enabled: false, prefixes: [] };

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
    <NavigationContainer
      ref={navigation}
      navigationInChildEnabled
      linking={withoutAddresses}
      documentTitle={{ enabled: false }}
      onStateChange={onStateChange}
    >
      {children}
    </NavigationContainer>
  );
}
