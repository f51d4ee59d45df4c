import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../../common/components/icons/Icon';
import { BodyTextV2 } from '../../../../common/components/text/typography';

/** How far a figure has risen or fallen. Without a colour, a rise is calm and a fall stands out. */
export function Trend({ trend = 0, color }: { trend?: number; color?: string }) {
  if (!trend) return null;
  const isUp = trend > 0;
  return (
    <View role="img" aria-label={`${isUp ? '上升' : '下降'}${Math.abs(trend)}`} style={styles.trend}>
      <Icon
        icon={isUp ? 'ANALYSIS_ARROW_UP' : 'ANALYSIS_ARROW_DOWN'}
        size={14}
        color={color ?? (isUp ? 'bloodPressureMain' : 'alert')}
      />
      <BodyTextV2 color={color ?? 'gray70'}>{Math.abs(trend)}</BodyTextV2>
    </View>
  );
}

const styles = StyleSheet.create({ trend: { flexDirection: 'row', alignItems: 'center', gap: 2 } });
