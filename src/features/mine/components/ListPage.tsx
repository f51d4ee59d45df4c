/*
 * Lays out a scrolling page: ListPage is the grey ground, and Caption and RowBlock are the pieces
 * a screen stacks in it as children. The page sets the spacing between its direct children, so
 * captions and blocks bring hardly any margin of their own.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';
import { FormScrollView } from '../../../platform/views/FormScrollView';

interface ListPageProps {
  navigation: Navigation;
  /** People type in it. */
  hasFields?: boolean;
  children: ReactNode;
}

/** A grey page for white blocks of rows. */
export function ListPage({ navigation, hasFields = false, children }: ListPageProps) {
  const { colors } = useTheme();
  const scrollProps = useHeaderScroll(navigation);
  // Both take the same props, so only the container differs. A change of hasFields while the page
  // is open would swap the component type and remount the children, losing their state.
  const Scroll = hasFields ? FormScrollView : SafeScrollView;
  return (
    <Scroll {...scrollProps} style={{ backgroundColor: colors.lightGray }} contentContainerStyle={styles.content}>
      {children}
    </Scroll>
  );
}

/** What the block below it is about. */
export const Caption = ({ text }: { text: string }) => (
  <BodyTextV2 color="gray70" style={styles.caption}>
    {text}
  </BodyTextV2>
);

export const RowBlock = ({ children }: { children: ReactNode }) => <View style={styles.block}>{children}</View>;

/**
 * The caption's margin of 16 equals the block's inner padding, which lines its text up with the
 * text of the rows.
 */
const styles = StyleSheet.create({
  content: { gap: 12, padding: 16, paddingBottom: 32 },
  caption: { marginTop: 4, marginHorizontal: 16 },
  block: { paddingHorizontal: 16, borderRadius: 16, backgroundColor: 'white' },
});
