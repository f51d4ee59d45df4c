import { StyleSheet, View } from 'react-native';

import { BodyTextV2, HeadlineTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import type { LabTestTerm } from '../../../../health_data/ontology/LabTestTerm';
import { colorsOfLevel, textWithoutValue } from '../../levels';
import type { SpectrumItem } from '../../spectrumData';

interface IndexValueProps {
  item: SpectrumItem;
  /** Knows what steps such as "+-" mean. */
  term?: LabTestTerm;
}

/** The value that the person came for. The results on the phone can still be those before it. */
export function IndexValue({ item, term }: IndexValueProps) {
  const { level, value = '', unit } = item;
  const { mainColor } = colorsOfLevel(level);
  if (value === '') return <Title2TextV2 color={mainColor}>{textWithoutValue(level)}</Title2TextV2>;
  return (
    <View style={styles.row}>
      <HeadlineTextV2 color={mainColor} style={styles.figure}>
        {value}
      </HeadlineTextV2>
      <BodyTextV2 color={mainColor}>{term?.unit ?? unit}</BodyTextV2>
      {term && <BodyTextV2 color={mainColor}>{term.inspectValue(value).extraValueText}</BodyTextV2>}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 6 },
  figure: { fontFamily: 'DIN Pro' },
});
