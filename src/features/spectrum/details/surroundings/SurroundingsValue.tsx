/*
 * Shows a reading of the surroundings with its unit and status, tinted by its level, and puts a
 * text in the place of a missing value.
 */
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, HeadlineTextV2 } from '../../../../common/components/text/typography';
import { colorsOfLevel, textWithoutValue } from '../../levels';
import type { SpectrumItem } from '../../spectrumData';

/** A number stands larger than a word. */
export function SurroundingsValue({ value = '', unit, status, level }: SpectrumItem) {
  // Only an undefined or empty value counts as missing, so a 0 is shown and keeps its unit. One
  // digit anywhere is enough for the large style: '3级' gets it, '良' does not.
  const { mainColor, lightColor } = colorsOfLevel(level);
  return (
    <View style={styles.row}>
      <HeadlineTextV2 color={mainColor} style={[styles.value, /\d/.test(String(value)) && styles.number]}>
        {value === '' ? textWithoutValue() : value}
      </HeadlineTextV2>
      {value !== '' && unit && <BodyTextV2 color={mainColor}>{unit}</BodyTextV2>}
      {status && (
        <View style={[styles.status, { backgroundColor: lightColor }]}>
          <BodyTextV2 color={mainColor}>{status}</BodyTextV2>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 8 },
  value: { fontFamily: 'DIN Pro' },
  number: { fontSize: 36, lineHeight: 44 },
  status: { paddingVertical: 2, paddingHorizontal: 8, borderRadius: 4 },
});
