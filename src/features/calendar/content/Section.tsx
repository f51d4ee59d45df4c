import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Title1TextV2 } from '../../../common/components/text/typography';

interface SectionProps {
  title?: string;
  /** Of the bar below the title. */
  line?: readonly [string, string];
  children: ReactNode;
}

export const Section = ({ title, line, children }: SectionProps) => (
  <View style={styles.section}>
    {title && (
      <View style={styles.heading}>
        {line && <LinearGradient colors={line} start={[0, 0]} end={[1, 0]} style={styles.line} />}
        <Title1TextV2 accessibilityRole="header">{title}</Title1TextV2>
      </View>
    )}
    {children}
  </View>
);

const styles = StyleSheet.create({
  section: { gap: 12 },
  heading: { alignSelf: 'flex-start' },
  line: { position: 'absolute', left: 0, bottom: 2, width: 120, height: 10, borderRadius: 5 },
});
