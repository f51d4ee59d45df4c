import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { HeadTextV2, Title2TextV2 } from './typography';

interface EmptyScreenProps {
  picture: ReactElement;
  title?: string;
  text: string;
  /** What the person can do here all the same. */
  children?: ReactNode;
}

/** A whole screen that has nothing to show yet, and says what will be here. */
export const EmptyScreen = ({ picture, title, text, children }: EmptyScreenProps) => (
  <View style={styles.screen}>
    {picture}
    {title && <Title2TextV2 style={styles.title}>{title}</Title2TextV2>}
    <HeadTextV2 color="gray70" style={styles.text}>
      {text}
    </HeadTextV2>
    {children}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: 'white' },
  title: { marginTop: 24 },
  text: { marginTop: 12, textAlign: 'center' },
});
