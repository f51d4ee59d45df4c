/*
 * Draws a percentage as a figure and as a bar of the same length.
 */
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, Title2TextV2 } from '../../../common/components/text/typography';

/** How far an action has come, on its colour. */
export function ActionProgressHeader({ percent }: { percent: number }) {
  // More than the target can be done, so the value stops at 100: 130 shows as 100%. `as const`
  // keeps the type a percentage and not a plain string, which `width` would refuse.
  const shown = `${Math.min(percent, 100)}%` as const;
  return (
    <View style={styles.progress}>
      <View style={styles.row}>
        <BodyTextV2 color="white">进度</BodyTextV2>
        <Title2TextV2 color="white" style={styles.figures}>
          {shown}
        </Title2TextV2>
      </View>
      <View style={styles.track}>
        <View style={[styles.bar, { width: shown }]} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  progress: { gap: 8 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  figures: { fontVariant: ['tabular-nums'] },
  track: { height: 8, borderRadius: 4, overflow: 'hidden', backgroundColor: 'rgba(255,255,255,0.3)' },
  bar: { height: 8, borderRadius: 4, backgroundColor: 'white' },
});
