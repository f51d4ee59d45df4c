import type { StyleProp, ViewStyle } from 'react-native';

import type { AppTheme } from '../common/components/theme';
import { screenProps } from '../common/context/screenProps';

interface TopTabBarWishes {
  tabBarStyle?: StyleProp<ViewStyle>;
  [option: string]: unknown;
}

/** The look of a row of tabs at the top of a screen, as screen options of its navigator. */
export function topTabBarOptions(wishes: TopTabBarWishes | ((context: { theme: AppTheme }) => TopTabBarWishes) = {}) {
  const { theme } = screenProps;
  const { colors, fonts, spacings } = theme;
  const { tabBarStyle, ...options } = typeof wishes === 'function' ? wishes({ theme }) : wishes;
  return {
    tabBarAllowFontScaling: false,
    tabBarActiveTintColor: '#39395F',
    tabBarInactiveTintColor: colors.gray,
    tabBarLabelStyle: { ...fonts.bodyV2, marginTop: 12, marginBottom: 16 },
    tabBarItemStyle: { padding: 0 },
    tabBarIndicatorStyle: { backgroundColor: colors.main },
    ...options,
    tabBarStyle: [
      {
        backgroundColor: 'transparent',
        borderBottomColor: colors.lineGray,
        borderBottomWidth: spacings.thinLineWidth,
        shadowOpacity: 0,
        elevation: 0,
      },
      tabBarStyle,
    ],
  };
}
