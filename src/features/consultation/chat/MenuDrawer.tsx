/*
 * Keeps a menu just below the visible area and slides content and menu up together when it opens.
 * isOpen says what is wanted, while isShown says whether the entries are drawn, which lasts until
 * the closing glide has ended. Without that difference the entries would vanish at the first
 * moment of closing.
 */
import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, type IconName } from '../../../common/components/icons/Icon';
import { Footnote1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { Motion, MovingView } from '../../../platform/views/Motion';

/**
 * Both the menu's height and the distance of the glide, so the open menu ends exactly at the lower
 * edge.
 */
const HEIGHT = 112;
const GLIDE_MS = 300;

export interface MenuEntry {
  title: string;
  icon: IconName;
  onPress: () => void;
}

interface MenuDrawerProps {
  isOpen: boolean;
  entries: readonly MenuEntry[];
  children: ReactNode;
}

/** A menu below the content, which it pushes up while it is open. */
export function MenuDrawer({ isOpen, entries, children }: MenuDrawerProps) {
  const { colors } = useTheme();
  // The initial function makes one Motion for the life of the drawer; a new one on each render
  // would lose the current position.
  const [motion] = useState(() => new Motion({ translateY: 0 }));
  const [isShown, setIsShown] = useState(isOpen);
  // Opening draws the entries at once, before the glide starts, so that the menu does not rise
  // empty.
  if (isOpen && !isShown) setIsShown(true);

  useEffect(() => {
    // Belongs to this run of the effect. If the menu is opened again during its closing glide, the
    // cleanup sets it to false, and the end of the old glide can no longer hide the entries.
    let isCurrent = true;
    void motion.glideTo({ translateY: isOpen ? -HEIGHT : 0 }, GLIDE_MS, 'settle').then(() => isCurrent && setIsShown(isOpen));
    return () => void (isCurrent = false);
  }, [isOpen, motion]);

  return (
    <View style={styles.window}>
      <MovingView motion={motion} style={styles.screen}>
        {children}
        <View style={[styles.menu, { backgroundColor: colors.white }]}>
          {isShown &&
            entries.map(({ title, icon, onPress }) => (
              <Button key={title} style={styles.entry} onPress={onPress}>
                <View style={[styles.tile, { backgroundColor: colors.lightGray }]}>
                  <Icon icon={icon} size={26} />
                </View>
                <Footnote1TextV2 color="gray70">{title}</Footnote1TextV2>
              </Button>
            ))}
        </View>
      </MovingView>
    </View>
  );
}

/**
 * The menu starts at 100% of the screen's height, hence outside the window, whose hidden overflow
 * keeps it unseen until the screen moves up by 112.
 */
const styles = StyleSheet.create({
  window: { flex: 1, overflow: 'hidden' },
  screen: { flex: 1 },
  menu: {
    position: 'absolute',
    top: '100%',
    left: 0,
    right: 0,
    flexDirection: 'row',
    justifyContent: 'space-evenly',
    height: HEIGHT,
  },
  entry: { gap: 6, width: 88 },
  tile: { alignItems: 'center', justifyContent: 'center', width: 52, height: 52, borderRadius: 14 },
});
