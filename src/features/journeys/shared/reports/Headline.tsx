/*
 * Stacks a title over a dimmer line of text, and leaves that line out, gap included, when the text
 * is missing or empty.
 */
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, Title1TextV2 } from '../../../../common/components/text/typography';

/** What a report says first. */
export const Headline = ({ title, text }: { title?: string; text?: string }) => (
  <View style={styles.texts}>
    <Title1TextV2 color="white">{title}</Title1TextV2>
    {Boolean(text) && <BodyTextV2 color="white30">{text}</BodyTextV2>}
  </View>
);

const styles = StyleSheet.create({ texts: { gap: 2 } });
