/*
 * Shows one planned test as a card, with its ordinal in a badge beside its date. Whether `onPress`
 * is given decides both if the button is enabled and if it is announced as a button or as text, so
 * the two can't disagree.
 */
import { StyleSheet, View } from 'react-native';

import { asChosen } from '../../../common/components/controls/asChosen';
import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { numeralAfter } from './numerals';

interface TestCardProps {
  /** Its place among the tests, from 0. */
  place: number;
  /**
   * Printed as it comes, so the caller settles its form.
   */
  date: string;
  /**
   * Changes only the colour of the border, whose width stays, so selecting a card does not shift
   * its content.
   */
  isSelected?: boolean;
  /** Without it, the card is only to be read. */
  onPress?: () => void;
}

export function TestCard({ place, date, isSelected = false, onPress }: TestCardProps) {
  const { colors } = useTheme();
  return (
    <Button
      disabled={!onPress}
      accessibilityRole={onPress ? 'button' : 'text'}
      {...asChosen(isSelected)}
      style={[styles.card, { borderColor: isSelected ? colors.main : colors.white }]}
      onPress={onPress}
    >
      <View style={[styles.badge, { backgroundColor: colors.main }]}>
        <BodyTextV2 color="white">{`第${numeralAfter(place)}次`}</BodyTextV2>
      </View>
      <Title2TextV2 style={styles.date}>{date}</Title2TextV2>
    </Button>
  );
}

/**
 * The date wraps below the badge where the card is too narrow for both, and `minHeight` lets the
 * card grow with it. Digits of equal width keep the dates of several cards aligned.
 */
const styles = StyleSheet.create({
  card: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'flex-start',
    columnGap: 16,
    rowGap: 4,
    minHeight: 60,
    paddingVertical: 8,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  badge: { paddingHorizontal: 12, paddingVertical: 4, borderRadius: 16 },
  date: { fontVariant: ['tabular-nums'] },
});
