import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { HeadTextV2, Title1TextV2 } from '../../../common/components/typography';

interface StageProps {
  picture: ReactElement;
  title?: string;
  titleColor?: string;
  text: string;
  children: ReactElement;
}

/** A picture and a few words on how far a start has come, with what to do next. */
export const Stage = ({ picture, title, titleColor, text, children }: StageProps) => (
  <ScrollView contentContainerStyle={styles.content}>
    {picture}
    <View accessibilityLiveRegion="polite" style={styles.texts}>
      {title && (
        <Title1TextV2 color={titleColor} style={styles.text}>
          {title}
        </Title1TextV2>
      )}
      <HeadTextV2 color="gray70" style={styles.text}>
        {text}
      </HeadTextV2>
    </View>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  texts: { gap: 8, marginTop: 24, marginBottom: 40 },
  text: { textAlign: 'center' },
});
