/*
 * Keeps the menu mounted just as long as it can be seen. MineDrawer mounts Drawer when `open`
 * turns true, and Drawer slides in by itself. When `open` turns false, Drawer stays mounted to
 * slide out, then reports through onClosed, and only then is it removed. The owner holds `open`; a
 * press on the shade or the device's back merely asks for a change through onClose.
 */
import { Suspense, useEffect, useState, type ReactNode } from 'react';
import { Pressable, StyleSheet, useWindowDimensions, View } from 'react-native';

import { DeviceBack } from '../../../common/components/phone/DeviceBack';
import { useTheme } from '../../../common/components/theme';
import { lazyScreen } from '../../../common/lazyScreen';
import type { Navigation } from '../../../navigation/routeTypes';
import { Motion, MovingView } from '../../../platform/views/Motion';

const Menu = lazyScreen(() => import('../screens/Menu'));

/**
 * The strip left free beside the menu: a window 390 wide gives a menu of 318.
 */
const UNCOVERED = 72;
const SLIDE_MS = 300;

interface DrawerProps {
  open: boolean;
  onClose: () => void;
  navigation: Navigation;
}

/** The tabs, over which the menu slides in from the left. */
export default function MineDrawer({ children, ...props }: DrawerProps & { children: ReactNode }) {
  // Lags behind `open` on closing, which leaves time for the slide out.
  const [isShown, setShown] = useState(props.open);
  // Set while rendering, so React renders again at once with the drawer in place. The isShown
  // check keeps this from looping.
  if (props.open && !isShown) setShown(true);
  return (
    <>
      {children}
      {isShown && <Drawer {...props} onClosed={() => setShown(false)} />}
    </>
  );
}

function Drawer({ open, onClose, onClosed, navigation }: DrawerProps & { onClosed: () => void }) {
  const { colors } = useTheme();
  const width = useWindowDimensions().width - UNCOVERED;
  const [shade] = useState(() => new Motion({ opacity: 0 }));
  // Starts a full width to the left, out of view, so the first run of the effect has a way to
  // slide.
  const [menu] = useState(() => new Motion({ translateX: -width, opacity: 0 }));

  useEffect(() => {
    // If the menu is opened again during its slide out, the cleanup clears this flag, and the end
    // of the old slide can't unmount the reopened drawer.
    let isLatest = true;
    void shade.glideTo({ opacity: open ? 0.7 : 0 }, SLIDE_MS, 'inOut');
    void menu
      .glideTo(open ? { translateX: 0, opacity: 1 } : { translateX: -width, opacity: 0 }, SLIDE_MS, 'inOut')
      .then(() => isLatest && !open && onClosed());
    return () => void (isLatest = false);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- it moves when it is opened or closed, and only then
  }, [open]);

  return (
    <View style={StyleSheet.absoluteFill}>
      {open && <DeviceBack onPress={onClose} />}
      <MovingView motion={shade} style={[StyleSheet.absoluteFill, { backgroundColor: colors.dark }]}>
        <Pressable accessibilityRole="button" accessibilityLabel="关闭菜单" style={styles.rest} onPress={onClose} />
      </MovingView>
      <MovingView motion={menu} style={[styles.menu, { width, backgroundColor: colors.dark }]}>
        <Suspense>
          <Menu navigation={navigation} />
        </Suspense>
      </MovingView>
    </View>
  );
}

const styles = StyleSheet.create({
  rest: { flex: 1 },
  menu: { position: 'absolute', top: 0, bottom: 0, left: 0 },
});
