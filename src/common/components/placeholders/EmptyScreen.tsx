/*
 * Fills the screen with a picture, an optional title and a line of text, then the caller's
 * children below. The column scrolls: `flexGrow` centres it while it is shorter than the screen,
 * and longer content can still be reached.
 */
import type { ReactElement, ReactNode } from 'react';
import { ScrollView, StyleSheet } from 'react-native';

import { HeadTextV2, Title2TextV2 } from '../text/typography';
import { useTheme, type ColorName } from '../theme';

interface EmptyScreenProps {
  picture: ReactElement;
  title?: string;
  text: string;
  dark?: boolean;
  /**
   * Replaces the background alone. The text colour goes on following `dark`, so `dark` with
   * another ground keeps the `white50` text.
   */
  ground?: ColorName;
  /** What the person can do here all the same. */
  children?: ReactNode;
}

/** A whole screen that has nothing to show yet, and says what will be here. */
export function EmptyScreen({ picture, title, text, dark, ground = dark ? 'dark' : 'white', children }: EmptyScreenProps) {
  const { colors } = useTheme();
  return (
    <ScrollView style={[styles.screen, { backgroundColor: colors[ground] }]} contentContainerStyle={styles.content}>
      {picture}
      {title && (
        <Title2TextV2 numberOfLines={2} style={styles.title}>
          {title}
        </Title2TextV2>
      )}
      <HeadTextV2 color={dark ? 'white50' : 'gray70'} style={styles.text}>
        {text}
      </HeadTextV2>
      {children}
    </ScrollView>
  );
}

/**
 * Without `flexGrow` on the content, it would shrink to its own height and sit at the top.
 */
const styles = StyleSheet.create({
  screen: { flex: 1 },
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  title: { maxWidth: '100%', marginTop: 24, textAlign: 'center' },
  text: { marginTop: 12, textAlign: 'center' },
});
