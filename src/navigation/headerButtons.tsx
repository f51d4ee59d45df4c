/*
 * Builds the buttons of a navigation header in layers: `NavigationButton` gives the touch area,
 * the padding and the badge, `NavigationIconButton` puts an icon in it, and the back, share and
 * data buttons preset the icon and the label. The presets spread the caller's props last, so those
 * win over the defaults. The back button also reads the route and the navigation state, so it has
 * to be drawn within a screen of a navigator.
 */
import { useFocusEffect, useNavigation, useNavigationState, useRoute } from '@react-navigation/native';
import { useCallback, useRef, type ReactNode } from 'react';
import { Image, Pressable, StyleSheet, View, type ImageProps, type PressableProps } from 'react-native';

import { DOUBLE_TAP_MS } from '../common/components/hooks/useSecondTap';
import { Icon, IconNames, type IconName } from '../common/components/icons/Icon';
import { NumberBadge } from '../common/components/NumberBadge';
import { DeviceBack } from '../common/components/phone/DeviceBack';
import { HeadTextV2 } from '../common/components/text/typography';
import { useTheme } from '../common/components/theme';
import { stopwatch } from '../ground/clock';

interface NavigationButtonProps extends Omit<PressableProps, 'children' | 'style'> {
  left?: boolean;
  right?: boolean;
  badge?: number;
  children?: ReactNode;
}

interface NavigationIconButtonProps extends NavigationButtonProps {
  icon: IconName;
  color?: string;
}

type PresetButtonProps = Partial<NavigationIconButtonProps>;

export function NavigationIcon({ width, height, ...props }: ImageProps) {
  return <Image {...props} style={{ width, height }} />;
}

/**
 * `left` or `right` marks the button at that edge and widens its padding there: with a
 * `screenWhiteSize` of 16 it is 18 instead of 10. A badge of 0 is not drawn.
 */
export function NavigationButton({ left, right, badge = 0, children, ...props }: NavigationButtonProps) {
  const { screenWhiteSize } = useTheme().spacings;
  return (
    <Pressable
      accessibilityRole="button"
      {...props}
      style={({ pressed }) => [
        styles.button,
        left && { paddingLeft: screenWhiteSize + 2 },
        right && { paddingRight: screenWhiteSize + 2 },
        pressed && styles.pressed,
      ]}
    >
      <View>
        {children}
        {badge > 0 && <NumberBadge number={badge} style={styles.badge} />}
      </View>
    </Pressable>
  );
}

export function NavigationIconButton({ icon, color = 'gray', ...props }: NavigationIconButtonProps) {
  return (
    <NavigationButton {...props}>
      <Icon icon={icon} size={24} color={color} />
    </NavigationButton>
  );
}

/**
 * An `onPress` among the props replaces `press`, and with it the check for a second tap and the
 * call of `onWentBack`.
 */
interface BackButtonProps extends PresetButtonProps {
  /** In the place of an icon. */
  word?: string;
  /** Called once it, or the phone's back button, has gone back. */
  onWentBack?: () => void;
}

/** Goes back one screen; the first screen of a stack has none. */
export function NavigationBackButton({ icon = IconNames.BACKWARD, word, onWentBack, ...props }: BackButtonProps) {
  const navigation = useNavigation();
  const { key } = useRoute();
  const isFirst = useNavigationState(({ routes }) => routes[0]?.key === key);
  const inFront = useRef(stopwatch());
  // Restarts the watch whenever the screen gains focus, also when one above it closes. Without the
  // stable callback the effect would run after each render and restart it then too. `void` keeps
  // the watch from being returned as a cleanup function.
  useFocusEffect(useCallback(() => void (inFront.current = stopwatch()), []));
  // Has to stay below the hooks, since React needs the same ones on every render.
  if (isFirst) return null;

  // The phone's back button comes straight here, without the check in `press`.
  function goBack() {
    navigation.goBack();
    onWentBack?.();
  }

  // The second tap can land in two places: on the closing screen, which has lost focus, or on the
  // one beneath, which has had it for less than `DOUBLE_TAP_MS`.
  function press() {
    // The second of two quick taps was meant for the screen that the first has closed, and can still hit it.
    const isSecondTap = !navigation.isFocused() || inFront.current() < DOUBLE_TAP_MS;
    if (!isSecondTap) goBack();
  }

  // Only the icon needs this label, as a `word` is text already.
  const label = icon === IconNames.CLOSE ? '关闭' : '返回';
  return (
    <>
      {onWentBack && <DeviceBack onPress={goBack} />}
      {word ? (
        <NavigationButton onPress={press} {...props}>
          <HeadTextV2 fixedScale>{word}</HeadTextV2>
        </NavigationButton>
      ) : (
        <NavigationIconButton left icon={icon} accessibilityLabel={label} onPress={press} {...props} />
      )}
    </>
  );
}

export const NavigationShareButton = (props: PresetButtonProps) => (
  <NavigationIconButton icon={IconNames.CIRCLE_SHARE} accessibilityLabel="分享" {...props} />
);

export const NavigationDataButton = (props: PresetButtonProps) => (
  <NavigationIconButton icon={IconNames.REPORT_RESULT_DATA} accessibilityLabel="数据" {...props} />
);

const styles = StyleSheet.create({
  // Padding, not margin, so that a finger finds it.
  button: { flexDirection: 'row', alignItems: 'center', marginHorizontal: 2, paddingHorizontal: 10, paddingVertical: 12 },
  pressed: { opacity: 0.5 },
  badge: { position: 'absolute', top: -8, right: -8 },
});
