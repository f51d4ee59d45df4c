import { createStackNavigator, type StackNavigationOptions } from '@react-navigation/stack';
import { Suspense, type ComponentProps } from 'react';

import { AboveBottomEdge } from '../common/components/edges/bottomEdge';
import { ReadingPlace } from '../platform/views/ReadingPlace';
import { useLessMotion } from '../platform/views/useLessMotion';
import { returnToOpenScreens } from './returnToOpenScreens';
import type { RouteEntry, RouteMap } from './RouteRegistry';
import { ScreenBoundary } from './ScreenBoundary';
import { ScreenLoading } from './ScreenLoading';
import { ArrivalWatch } from './useArrival';

type ScreenOptions = ComponentProps<ReturnType<typeof createStackNavigator>['Screen']>['options'];

interface StackSettings {
  initialRouteName?: string;
  screenOptions?: StackNavigationOptions;
}

/** For whoever has asked the phone for less motion: the browser tests, too. */
const AT_ONCE = { animation: 'timing', config: { duration: 30 } } as const;

const optionsOf = ({ screen, options }: RouteEntry) =>
  ((screen as { navigationOptions?: object }).navigationOptions ?? options ?? {}) as ScreenOptions;

/** A stack with one screen for each entry of the map, in the map's order. */
export function kyvCreateStackNavigator(routes: RouteMap, { screenOptions, ...settings }: StackSettings = {}) {
  const Stack = createStackNavigator();

  return function KyvStack() {
    const transitionSpec = useLessMotion() ? { open: AT_ONCE, close: AT_ONCE } : undefined;
    return (
      <Stack.Navigator
        {...settings}
        UNSTABLE_router={returnToOpenScreens as never}
        // Screens load when they are first opened.
        screenLayout={({ children }) => (
          <AboveBottomEdge>
            <ReadingPlace />
            <ArrivalWatch>
              <ScreenBoundary>
                <Suspense fallback={<ScreenLoading />}>{children}</Suspense>
              </ScreenBoundary>
            </ArrivalWatch>
          </AboveBottomEdge>
        )}
        screenOptions={{
          // Named, because a browser would not move at all by itself.
          animation: 'slide_from_right',
          transitionSpec,
          headerMode: 'screen',
          ...screenOptions,
          // In a browser a card grows with its content and leaves scrolling to the page, which stands still here.
          cardStyle: [{ flex: 1, backgroundColor: 'white' }, screenOptions?.cardStyle],
        }}
      >
        {Object.entries(routes).map(([name, entry]) => (
          <Stack.Screen
            key={name}
            name={name}
            component={entry.screen}
            options={optionsOf(entry)}
            initialParams={entry.initialParams}
          />
        ))}
      </Stack.Navigator>
    );
  };
}
