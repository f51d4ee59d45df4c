/*
 * Shows one lab value as a row: name and caption on the left, value with its trend arrow on the
 * right. Whether onPress is given decides the rest: with it the row is a button with a spoken
 * label, a forward icon and possibly a warning colour, and without it the row is disabled and
 * gray.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { Footnote1TextV2, HeadTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { IndexRow } from './basicReport';

interface IndexRowViewProps {
  row: IndexRow;
  /** Rows that lead nowhere never warn. */
  onPress?: () => void;
}

/**
 * Keyed by the trend of the row; a row without a trend gets no arrow.
 */
const ARROWS = { high: IconNames.ARROW_UP, low: IconNames.ARROW_DOWN };

export function IndexRowView({ row: { term, value, extraValueText, trend, isNormal }, onPress }: IndexRowViewProps) {
  const { colors } = useTheme();
  const { name, unit, normalRangeText } = term;
  // Follows the verdict in isNormal and not the trend, so a row can carry an arrow and still be
  // gray.
  const warns = Boolean(onPress) && !isNormal;
  const ink = warns ? 'alert' : 'gray';
  // The unit comes first here. Without one the normal range moves up into the caption, so the left
  // side is not left bare.
  const caption = unit ? `单位: ${unit}` : normalRangeText && `正常范围: ${normalRangeText}`;
  // Filled only when the unit has taken the caption; otherwise the range would appear twice.
  const range = unit && normalRangeText && `正常范围:${normalRangeText}`;
  // Spoken as a single phrase, with empty parts dropped so that no stray commas remain. The
  // leading word for abnormal says what sighted users learn from the colour.
  const label = [warns ? '异常' : '', name, `${value} ${extraValueText}`.trim(), caption, range].filter(Boolean).join('，');
  return (
    <Button
      disabled={!onPress}
      role={onPress ? 'button' : 'none'}
      accessibilityLabel={onPress && label}
      style={[styles.row, { borderTopColor: colors.lineGray }]}
      onPress={onPress}
    >
      <View style={styles.name}>
        <HeadTextV2>{name}</HeadTextV2>
        {caption && <Footnote1TextV2 color="gray70">{caption}</Footnote1TextV2>}
      </View>
      <View style={styles.result}>
        <View style={styles.value}>
          <Title2TextV2 color={ink}>{[value, extraValueText].filter(Boolean).join(' ')}</Title2TextV2>
          {trend && <Icon icon={ARROWS[trend]} size={16} color={ink} />}
        </View>
        {range && <Footnote1TextV2 color="gray70">{range}</Footnote1TextV2>}
      </View>
      {onPress && <Icon icon={IconNames.FORWARD} size={16} color="gray50" />}
    </Button>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, minHeight: 64, paddingVertical: 10, borderTopWidth: 1, borderStyle: 'dotted' },
  name: { flex: 1 },
  result: { alignItems: 'flex-end' },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
