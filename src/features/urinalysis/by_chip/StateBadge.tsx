/*
 * Shows a state's title in a bordered badge, and nothing when there is no title.
 */
import { StyleSheet, View } from 'react-native';

import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme, type ColorName } from '../../../common/components/theme';
import type { UrineAvailableState } from '../../toilets/toiletRecords';

/**
 * Words other than 'normal' and 'warn', and a missing state, get the alert colour. A caller's own
 * `color` replaces this choice, as for greyed rows.
 */
const colorOf = (state?: string): ColorName => (state === 'normal' || state === 'warn' ? state : 'alert');

/** How a toilet or its chips are, in the colour of that. */
export function StateBadge({ state, color = colorOf(state?.state) }: { state?: UrineAvailableState; color?: ColorName }) {
  const { colors } = useTheme();
  if (!state?.title) return null;
  return (
    <View style={[styles.badge, { borderColor: colors[color] }]}>
      <BodyTextV2 color={color}>{state.title}</BodyTextV2>
    </View>
  );
}

const styles = StyleSheet.create({ badge: { paddingHorizontal: 8, borderWidth: 1, borderRadius: 12 } });
