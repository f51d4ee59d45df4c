/*
 * Draws a single lab value as a pressable row: name and caption on the left, the value and an
 * arrow on the right. Whether the fact is normal decides the ground, the ink and the spoken label
 * together, so that an abnormal row stands out to the eye and to a screen reader alike.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { DataText, Footnote1TextV2, HeadTextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { LabTestFact } from '../../../../health_data/ontology/LabTestFact';

/** One value of a result, which leads to how it has moved. */
export function FactRow({ fact, onPress }: { fact: LabTestFact; onPress: () => void }) {
  const { colors } = useTheme();
  const { normal, name, valueText, extraValueText, normalRangeText, unit } = fact;
  const ink = normal ? 'gray' : 'white';
  // Each part brings its own label, so an empty range or unit leaves no bare label behind. With a
  // range of "5-8" and no unit this gives "正常范围: 5-8", the trailing space trimmed.
  const caption = `${normalRangeText && `正常范围: ${normalRangeText} `}${unit && `单位: ${unit}`}`.trim();
  // Empty parts are filtered out before joining, so that the spoken label has no stray commas.
  return (
    <Button
      unstable_pressDelay={50}
      accessibilityLabel={[normal ? '' : '异常', name, `${valueText} ${extraValueText}`.trim(), caption]
        .filter(Boolean)
        .join('，')}
      style={[styles.row, { backgroundColor: normal ? colors.mainGround : colors.alert }]}
      onPress={onPress}
    >
      <View style={styles.name}>
        <Title3TextV2 color={ink}>{name}</Title3TextV2>
        {caption && <Footnote1TextV2 color={normal ? 'gray70' : 'white'}>{caption}</Footnote1TextV2>}
      </View>
      <View style={styles.value}>
        <DataText color={ink}>{valueText}</DataText>
        {extraValueText && <HeadTextV2 color={ink}>{extraValueText}</HeadTextV2>}
      </View>
      <Icon icon={IconNames.FORWARD} size={16} color={ink} />
    </Button>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, minHeight: 72, paddingVertical: 12, paddingHorizontal: 16, borderRadius: 12 },
  name: { flex: 1, gap: 4 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 8 },
});
