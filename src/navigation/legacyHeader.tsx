import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { isValidElement } from 'react';
import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';

import { Icon, IconNames } from '../common/components/icons/Icon';
import { Colors } from '../common/components/theme/legacyStyles';
import { text } from '../ground/readers';
import { asFunction, type HeaderElement } from './headerElement';

/** A link can bring anything under these names. */
interface HeaderParams {
  title?: unknown;
  headerLeft?: unknown;
  headerRight?: unknown;
}

export const NavLeftButton = ({ style: _ignored, ...props }: TouchableOpacityProps) => (
  <TouchableOpacity accessibilityRole="button" {...props} style={styles.navLeft} />
);

export const NavRightButton = ({ style, ...props }: TouchableOpacityProps) => (
  <TouchableOpacity accessibilityRole="button" {...props} style={[styles.navRight, style]} />
);

/** The header of the older screens, which put its parts into their route parameters. */
export function baseNavigationOptions({
  navigation,
  route,
}: {
  navigation: Pick<NavigationProp<ParamListBase>, 'goBack'>;
  route: { params?: HeaderParams };
}): StackNavigationOptions {
  const { title, headerLeft, headerRight } = route.params ?? {};
  const isElement = (given: unknown) => typeof given === 'function' || isValidElement(given);
  const back = () => (
    <NavLeftButton accessibilityLabel="返回" onPress={() => navigation.goBack()}>
      <Icon icon={IconNames.BACKWARD} size={24} color="gray" />
    </NavLeftButton>
  );
  return {
    title: text(title) ?? '',
    headerLeft: asFunction(isElement(headerLeft) ? (headerLeft as HeaderElement) : back),
    headerRight: isElement(headerRight) ? asFunction(headerRight as HeaderElement) : undefined,
    headerStyle: styles.navHeader,
    headerTitleStyle: styles.navTitleText,
    headerTitleAllowFontScaling: false,
  };
}

/** What a link puts into the parameters stays out of this one. */
export const legacyHeader = (title: string) => (screen: Parameters<typeof baseNavigationOptions>[0]) =>
  baseNavigationOptions({ ...screen, route: { params: { title } } });

export const styles = StyleSheet.create({
  navHeader: { borderBottomWidth: 0, backgroundColor: Colors.backgroundColor, shadowOpacity: 0, elevation: 0 },
  navTitleText: { fontSize: 18, color: Colors.titleTextColor },
  navLeft: { paddingLeft: 20, width: 60, alignItems: 'flex-start', justifyContent: 'center' },
  navRight: { paddingRight: 20, width: 60, alignItems: 'flex-end', justifyContent: 'center' },
});
