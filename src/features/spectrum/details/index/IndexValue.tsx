import { StyleSheet, View } from 'react-native';

import { BodyTextV2, HeadlineTextV2, Title2TextV2 } from '../../../../common/components/typography';
import type { IndexFact } from '../../../../health_data/charts/indexFacts';
import { colorsOfLevel, textWithoutValue } from '../../levels';
import type { SpectrumItem } from '../../spectrumData';

interface IndexValueProps {
  item: SpectrumItem;
  /** The value as it was measured, where the phone has it. */
  fact?: IndexFact;
}

export function IndexValue({ item, fact }: IndexValueProps) {
  const { level, value = '', unit } = item;
  const { mainColor } = colorsOfLevel(level);
  if (value === '') return <Title2TextV2 color={mainColor}>{textWithoutValue(level)}</Title2TextV2>;
  return (
    <View style={styles.row}>
      <HeadlineTextV2 color={mainColor} style={styles.figure}>
        {fact?.valueText ?? value}
      </HeadlineTextV2>
      <BodyTextV2 color={mainColor}>{fact ? fact.term.unit : unit}</BodyTextV2>
      {fact && <BodyTextV2 color={mainColor}>{fact.term.inspectValue(fact.value).extraValueText}</BodyTextV2>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 6 },
  figure: { fontFamily: 'DIN Pro' },
});
