/*
 * Draws a reading as a card: a heading with the time of measurement, then a row with name, value
 * and unit for each item. It keeps no state and changes nothing in the reading, so both the
 * measuring screen and the dialog that asks about a new reading can show it.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BigDataText, BodyTextV2, HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Reading } from './Reading';

/** What was measured, in numbers that can be read without glasses. */
export function ResultCard({ reading }: { reading: Reading }) {
  const { colors } = useTheme();
  // `startTime` is in Unix seconds and dayjs takes milliseconds, hence the factor: 1,700,000,000
  // becomes 1,700,000,000,000. Without it the date would fall in January 1970. The item ids are
  // the row keys, so they must differ within one reading.
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <View style={styles.title}>
          <Title2TextV2 accessibilityRole="header">检测结果</Title2TextV2>
          <BodyTextV2 color="gray70">{dayjs(reading.startTime * 1000).format('YYYY-MM-DD HH:mm')}</BodyTextV2>
        </View>
        <Icon icon={IconNames.DEVICE_TEST_RESULT} size={28} color="main" />
      </View>
      {reading.data.map((item) => (
        <View key={item.id} style={[styles.row, { borderTopColor: colors.lineGray }]}>
          <HeadTextV2 color="gray70">{item.name}</HeadTextV2>
          <View style={styles.value}>
            <BigDataText style={styles.digits}>{item.value}</BigDataText>
            {item.unit && <HeadTextV2 color="gray70">{item.unit}</HeadTextV2>}
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * A row may wrap, so with large type a long value moves below its name instead of being cut. The
 * automatic left margin on `value` keeps it at the right edge on either line.
 */
const styles = StyleSheet.create({
  card: { alignSelf: 'stretch', paddingHorizontal: 20, paddingTop: 16, borderRadius: 16, backgroundColor: 'white' },
  head: { flexDirection: 'row', alignItems: 'center', marginBottom: 12 },
  title: { flex: 1, gap: 2 },
  row: {
    flexDirection: 'row',
    alignItems: 'baseline',
    flexWrap: 'wrap',
    columnGap: 12,
    paddingVertical: 10,
    borderTopWidth: StyleSheet.hairlineWidth,
  },
  value: { flexDirection: 'row', alignItems: 'baseline', flexShrink: 1, gap: 6, marginLeft: 'auto' },
  digits: { flexShrink: 1, height: 'auto', textAlign: 'right' },
});
