/*
 * Sets a small icon beside a grey text, which is cut off after two lines.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { Footnote1TextV2 } from '../../../common/components/text/typography';

/** A word of advice under a value. */
export const Hint = ({ text }: { text: string }) => (
  <View style={styles.hint}>
    <Icon icon={IconNames.WEATHER_SUGGESTION} size={16} color="gray70" />
    <Footnote1TextV2 color="gray70" numberOfLines={2} style={styles.text}>
      {text}
    </Footnote1TextV2>
  </View>
);

/**
 * The flex gives the text the width left by the icon, so it wraps instead of running out of the
 * row.
 */
const styles = StyleSheet.create({ hint: { flexDirection: 'row', gap: 6 }, text: { flex: 1 } });
