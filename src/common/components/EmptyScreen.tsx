import type { ReactElement, ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyText, Title2Text } from './typography';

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
    {title && <Title2Text style={styles.title}>{title}</Title2Text>}
    <BodyText color="gray70" style={styles.text}>
      {text}
    </BodyText>
    {children}
  </View>
);

const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 32, backgroundColor: 'white' },
  title: { marginTop: 24 },
  text: { marginTop: 12, textAlign: 'center' },
});
