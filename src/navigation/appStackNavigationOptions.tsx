import type { StackNavigationOptions } from '@react-navigation/stack';
import { Animated, StyleSheet, type StyleProp, type TextStyle, type ViewStyle } from 'react-native';

import { IconNames, type IconName } from '../common/components/icons/Icon';
import type { AppTheme } from '../common/components/theme';
import { screenProps } from '../common/context/screenProps';
import { NavigationBackButton } from './headerButtons';
import { asFunction, type HeaderElement } from './headerElement';
import { HEADER_HEIGHT } from './headerHeight';
import { NavigationScrollAnimator } from './NavigationScrollAnimator';

export interface HeaderWishes extends Omit<
  StackNavigationOptions,
  'headerLeft' | 'headerRight' | 'headerStyle' | 'headerTitleStyle'
> {
  /** Lets parts of the header fade in as the screen is scrolled. */
  scrollAnimator?: NavigationScrollAnimator;
  animateElements?: ('background' | 'title')[];
  headerStyle?: StyleProp<ViewStyle>;
  headerTitleStyle?: StyleProp<TextStyle>;
  backgroundStyle?: StyleProp<ViewStyle>;
  /** Null: no button. Absent: the back button. */
  headerLeft?: HeaderElement;
  headerRight?: HeaderElement;
  backIcon?: IconName;
  showBorder?: boolean;
  /** The header lies over the content, without a ground of its own. */
  float?: boolean;
  titleLevel?: 1 | 2;
  /** Only a screen reader meets the title. */
  hidesTitle?: boolean;
  dark?: boolean;
}

interface ScreenArguments {
  // eslint-disable-next-line @typescript-eslint/no-explicit-any -- screens of every stack pass here
  navigation: any;
  // eslint-disable-next-line @typescript-eslint/no-explicit-any
  route: any;
}

type Wishes = HeaderWishes | ((screen: ScreenArguments & { theme: AppTheme }) => HeaderWishes | undefined);

/** Turns a short record of wishes into the header options of one screen. */
export function appStackNavigationOptions(wishes?: Wishes) {
  return (screen: ScreenArguments): StackNavigationOptions => {
    const { theme } = screenProps;
    const given = typeof wishes === 'function' ? wishes({ ...screen, theme }) : wishes;
    return headerOptions(theme, { scrollAnimator: animatorOf(screen), ...given });
  };
}

/** What the screen has registered with `useHeaderScroll`. */
function animatorOf({ route }: ScreenArguments): NavigationScrollAnimator | undefined {
  const animator = route?.params?.scrollAnimator;
  return animator instanceof NavigationScrollAnimator ? animator : undefined;
}

const wholeButtons = { minWidth: 'auto' } as const;

function headerOptions(
  { colors, fontsNormal, spacings }: AppTheme,
  {
    scrollAnimator,
    headerStyle,
    headerTitleStyle,
    backgroundStyle,
    headerLeft,
    headerRight,
    backIcon = IconNames.BACKWARD,
    showBorder = true,
    float = false,
    titleLevel = 2,
    hidesTitle = false,
    dark = false,
    animateElements = float ? ['background', 'title'] : ['background'],
    title,
    ...rest
  }: HeaderWishes,
): StackNavigationOptions {
  const ink = dark ? colors.white : colors.gray;
  const ground = { backgroundColor: dark ? colors.dark : colors.white };
  const border = { borderBottomColor: colors.lineGray, borderBottomWidth: showBorder ? spacings.thinLineWidth : 0 };
  const fading = scrollAnimator?.normalizedValue ?? 0;
  const titleFades = scrollAnimator && animateElements.includes('title');

  return {
    headerStyle: { height: HEADER_HEIGHT },
    headerBackground: () => (
      <>
        {!float && <Animated.View style={[StyleSheet.absoluteFill, ground, headerStyle]} />}
        <Animated.View style={[StyleSheet.absoluteFill, ground, backgroundStyle, border, { opacity: fading }]} />
      </>
    ),
    headerTitleStyle: [
      { opacity: hidesTitle ? 0 : titleFades ? fading : 1 },
      titleLevel === 1 ? fontsNormal.headline : fontsNormal.title2,
      { color: ink },
      headerTitleStyle,
    ] as StackNavigationOptions['headerTitleStyle'],
    headerLeft:
      headerLeft === undefined
        ? () => <NavigationBackButton icon={backIcon} color={dark ? 'white' : 'gray'} />
        : asFunction(headerLeft),
    headerRight: headerRight === undefined ? undefined : asFunction(headerRight),
    headerTitleAlign: 'center',
    // A long title would lie over our buttons, which are wider than those that it leaves room for: it moves aside, then ends.
    headerLeftContainerStyle: wholeButtons,
    headerRightContainerStyle: wholeButtons,
    headerTitleContainerStyle: { flexShrink: 1, paddingHorizontal: headerLeft === null ? 0 : headerRight ? 8 : 24 },
    headerTitleAllowFontScaling: false,
    headerTransparent: float,
    // So that nothing flashes before a dark screen has loaded.
    ...(dark && { cardStyle: { flex: 1, backgroundColor: colors.dark } }),
    // A link can open a screen with anything for its title.
    title: typeof title === 'object' ? '' : title,
    ...rest,
  };
}
