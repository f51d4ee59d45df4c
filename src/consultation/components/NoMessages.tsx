/*
 * Shows a picture with the given text below it, centred on the dark colour of the theme.
 */
import { ScrollView, StyleSheet } from 'react-native';

import { useTheme } from '../../common/components/theme';
import { HeadTextV2 } from '../../common/components/typography';
import { MessagesEmpty } from '../../common/img/scenes/MessagesEmpty';

/** A whole dark screen that has no messages to show. */
export function NoMessages({ text }: { text: string }) {
  const { colors } = useTheme();
  return (
    <ScrollView style={{ backgroundColor: colors.dark }} contentContainerStyle={styles.content}>
      <MessagesEmpty />
      <HeadTextV2 color="white50" style={styles.text}>
        {text}
      </HeadTextV2>
    </ScrollView>
  );
}

/**
 * `flexGrow` makes the content at least as high as the screen, so it can be centred, while a
 * longer text still scrolls.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', padding: 32 },
  text: { marginTop: 24, textAlign: 'center' },
});
