/*
 * Shows one drink: an icon looked up by title, the title itself, and chips for strength and
 * amount. A title that ICON_WINE does not know gets the beer icon.
 */
import { StyleSheet, View } from 'react-native';

import { IconDisc } from '../../../common/components/icons/IconDisc';
import { Title2TextV2 } from '../../../common/components/text/typography';
import { ICON_WINE } from '../drinks';
import type { RecordContent } from '../RecordsData';
import { Chip } from './Chip';

export function DrinkRecordContent({ content }: { content: RecordContent }) {
  // A missing strength counts as 0 and reads 0%. The stored value is a fraction, so 0.05 becomes
  // 5%, without decimals; a value of 330 with the unit ml reads 330ml.
  const { title, alcohol_concentration = 0, value = '', unit = '' } = content;
  return (
    <View style={styles.row}>
      <IconDisc icon={ICON_WINE.get(title) ?? 'RECORD_BEER'} size={56} iconSize={28} color="white" ground="white10" />
      <View style={styles.texts}>
        <Title2TextV2 color="white">{title}</Title2TextV2>
        <View style={styles.chips}>
          <Chip text={`${(100 * alcohol_concentration).toFixed(0)}%`} />
          <Chip text={`${value}${unit}`} />
        </View>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 16 },
  texts: { flexShrink: 1, gap: 6 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
