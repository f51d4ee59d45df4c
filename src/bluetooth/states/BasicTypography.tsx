/*
 * Lays out a scrolling page in the theme's light gray: a headline, then a description line, then
 * whatever the caller nests. A `descriptionComponent` that is neither null nor undefined replaces
 * the whole description row, spinner included, so `animating` shows nothing beside it. Without
 * one, the row appears for a text or for `animating` alone.
 */
import { useNavigation } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { HeadlineTextV2, HeadTextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import type { Navigation } from '../../navigation/routeTypes';
import { useHeaderScroll } from '../../navigation/useHeaderScroll';
import { FormScrollView } from '../../platform/views/FormScrollView';

export interface TypographyProps {
  headerText?: string;
  descriptionText?: string;
  /** Takes the place of the text. */
  descriptionComponent?: ReactNode;
  /** Shows that something is still going on. */
  animating?: boolean;
  children?: ReactNode;
}

/** The frame of every Bluetooth page: what it is about, how it stands, and the rest. */
export function BasicTypography({
  headerText,
  descriptionText,
  descriptionComponent,
  animating = false,
  children,
}: TypographyProps) {
  const { colors } = useTheme();
  // These are spread before the page's own `style` and `contentContainerStyle`, so those two win
  // over anything of the same name in here.
  const scrollProps = useHeaderScroll(useNavigation<Navigation>());
  return (
    <FormScrollView
      {...scrollProps}
      style={[styles.page, { backgroundColor: colors.lightGray }]}
      contentContainerStyle={styles.content}
    >
      {headerText && <HeadlineTextV2 accessibilityRole="header">{headerText}</HeadlineTextV2>}
      {descriptionComponent ??
        ((descriptionText || animating) && (
          <View style={styles.description}>
            <HeadTextV2 color="gray70" style={styles.text} aria-live="polite">
              {descriptionText}
            </HeadTextV2>
            {animating && <ActivityIndicator size="small" color={colors.gray50} />}
          </View>
        ))}
      {children}
    </FormScrollView>
  );
}

/**
 * `content` grows to at least the height of the page, which lets children with `flexGrow: 1` fill
 * what the texts leave. `text` shrinks so that a long description wraps instead of pushing the
 * spinner out of the row.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, flexShrink: 1 },
  content: { flexGrow: 1, paddingHorizontal: 24, paddingTop: 8, paddingBottom: 32 },
  description: { flexDirection: 'row', alignItems: 'center', marginTop: 8, gap: 8 },
  text: { flexShrink: 1 },
});
