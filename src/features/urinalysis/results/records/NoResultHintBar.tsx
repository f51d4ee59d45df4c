/*
 * Draws a line of text with an underlined link beside it. When to show it and where the link leads
 * are up to the caller, through `onPress`.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { BodyTextV2, Title4TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';

/** For people who wait for a result that does not come. */
export function NoResultHintBar({ text = '没有收到结果？', onPress }: { text?: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.bar, { backgroundColor: colors.main }]}>
      <BodyTextV2 accessibilityLiveRegion="polite">{text}</BodyTextV2>
      <Button style={styles.link} onPress={onPress}>
        <Title4TextV2 style={styles.linkText}>查看原因</Title4TextV2>
      </Button>
    </View>
  );
}

/**
 * Wrapping lets the link drop below the text on a narrow screen, and its minimum height keeps it
 * easy to hit although the letters are small.
 */
const styles = StyleSheet.create({
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center' },
  link: { minHeight: 44, paddingHorizontal: 8 },
  linkText: { textDecorationLine: 'underline' },
});
