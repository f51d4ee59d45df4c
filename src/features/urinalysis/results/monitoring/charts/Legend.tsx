/*
 * Draws a row of coloured dots with texts, which wraps when it runs out of width. Texts and
 * colours are paired by index alone, so callers must pass them in the order of their series.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { CaptionText } from '../../../../../common/components/text/typography';

interface LegendProps {
  texts: readonly string[];
  /**
   * Also limits the entries: six texts with four colours give four entries, and spare colours stay
   * unused.
   */
  colors: readonly string[];
  justifyContent: ViewStyle['justifyContent'];
}

/** What the colours of a chart stand for. */
export const Legend = ({ texts, colors, justifyContent }: LegendProps) => (
  <View style={[styles.legend, { justifyContent }]}>
    {texts.slice(0, colors.length).map((text, index) => (
      <View key={index} style={styles.entry}>
        <View style={[styles.dot, { backgroundColor: colors[index] }]} />
        <CaptionText fixedScale color="gray">
          {text}
        </CaptionText>
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  legend: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24, rowGap: 4, marginHorizontal: 10, marginBottom: 8 },
  entry: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
});
