/*
 * Turns a list of tips into rows of icon, name and advice, in the order given. An empty list draws
 * nothing.
 */
import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../../common/components/Icon';
import { useTheme } from '../../../../common/components/theme';
import { BodyTextV2, Title3TextV2 } from '../../../../common/components/typography';
import type { LifeTip } from '../../spectrum/spectrumData';
import { INDEX_ICON } from '../../surroundings/weatherIcons';

/** What the weather means for clothes, sports and the like. */
export function HealthTips({ tips }: { tips: readonly LifeTip[] }) {
  const { colors } = useTheme();
  // The place is the key, so two tips with the same name do not clash. A name that has no icon in
  // the table gets the default one, so a new kind of tip still shows.
  return tips.map(({ iname, detail }, place) => (
    <View key={place} style={styles.tip}>
      <View style={[styles.badge, { backgroundColor: colors.lightGray }]}>
        <Icon icon={INDEX_ICON[iname] ?? INDEX_ICON.default} size={18} />
      </View>
      <View style={styles.text}>
        <Title3TextV2>{iname}</Title3TextV2>
        <BodyTextV2 color="gray70">{detail}</BodyTextV2>
      </View>
    </View>
  ));
}

const styles = StyleSheet.create({
  tip: { flexDirection: 'row', gap: 12 },
  badge: { alignItems: 'center', justifyContent: 'center', width: 32, height: 32, borderRadius: 16 },
  text: { flex: 1, gap: 2 },
});
