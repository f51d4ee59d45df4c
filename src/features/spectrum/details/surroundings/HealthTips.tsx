/*
 * Turns the tips of the weather into rows of an icon, a title and a detail, with the icon looked
 * up by the tip's own title.
 */
import { StyleSheet, View } from 'react-native';

import { IconDisc } from '../../../../common/components/icons/IconDisc';
import { BodyTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import type { LifeTip } from '../../spectrumData';
import { iconOfIndex } from './weatherIcons';

/** What the weather means for clothes, sports and the like. */
export function HealthTips({ tips }: { tips: readonly LifeTip[] }) {
  // The rows come back as a bare array, so the space between them is up to the parent. An empty
  // list shows nothing.
  return tips.map(({ iname, detail }, place) => (
    <View key={place} style={styles.tip}>
      <IconDisc icon={iconOfIndex(iname)} size={32} iconSize={18} ground="lightGray" />
      <View style={styles.text}>
        <Title3TextV2>{iname}</Title3TextV2>
        <BodyTextV2 color="gray70">{detail}</BodyTextV2>
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  tip: { flexDirection: 'row', gap: 12 },
  text: { flex: 1, gap: 2 },
});
