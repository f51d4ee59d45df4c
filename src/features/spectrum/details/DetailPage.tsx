/*
 * Frames the detail cards: a glow in the main colour of the level lies behind a scroll view that
 * holds the children. The glow is outside the scroll view, so it stays in place while the cards
 * move over it. The scroll view takes its props from useHeaderScroll, which ties it to the
 * navigation header.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { useTheme } from '../../../common/components/theme';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import type { Navigation } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { colorsOfLevel } from '../levels';
import { LevelGlow } from './LevelGlow';

interface DetailPageProps {
  navigation: Navigation;
  level?: string;
  children: ReactNode;
}

/** The page of one item of the spectrum, in the light of its level. */
export function DetailPage({ navigation, level, children }: DetailPageProps) {
  const { colors } = useTheme();
  return (
    <View style={[styles.page, { backgroundColor: colors.lightGray }]}>
      <LevelGlow color={colorsOfLevel(level).mainColor} />
      <SafeScrollView
        {...useHeaderScroll(navigation)}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        {children}
      </SafeScrollView>
    </View>
  );
}

/**
 * The clipping cuts off the glow where it reaches past the screen, and the top padding starts the
 * first card 12 below the header.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  content: { gap: 12, paddingTop: HEADER_HEIGHT + 12, paddingHorizontal: 16, paddingBottom: 32 },
});
