/*
 * Lays out a scrolling page with a large title above whatever the caller passes as children. The
 * hook is called inside the JSX, which is allowed because it runs unconditionally on each render,
 * so it must not be moved behind a condition.
 */
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';

import { SafeScrollView } from '../../../common/components/lists/SafeScrollView';
import { HeadlineTextV2 } from '../../../common/components/text/typography';
import type { Navigation } from '../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../navigation/useHeaderScroll';

/** A page of advice for somebody whose toilet does not work. */
export const HelpPage = ({ title, navigation, children }: { title: string; navigation: Navigation; children: ReactNode }) => (
  <SafeScrollView {...useHeaderScroll(navigation)} contentContainerStyle={styles.content}>
    <HeadlineTextV2 accessibilityRole="header" style={styles.title}>
      {title}
    </HeadlineTextV2>
    {children}
  </SafeScrollView>
);

const styles = StyleSheet.create({ content: { gap: 16, padding: 24 }, title: { marginBottom: 8 } });
