import type { ReactElement } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import { BodyTextV2, HeadTextV2, Title1TextV2 } from '../../../common/components/text/typography';

interface StageProps {
  picture: ReactElement;
  title?: string;
  titleColor?: string;
  /** Lines that are given one by one are small, so that each fits. */
  text: string | readonly string[];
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
      {typeof text === 'string' ? (
        <HeadTextV2 color="gray70" style={styles.text}>
          {text}
        </HeadTextV2>
      ) : (
        text.map((line, index) => (
          <BodyTextV2 key={index} color="gray70" style={styles.text}>
            {line}
          </BodyTextV2>
        ))
      )}
    </View>
    {children}
  </ScrollView>
);

const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  texts: { gap: 8, marginTop: 24, marginBottom: 40 },
  text: { textAlign: 'center' },
});
