/*
 * Lays out advice cards as a column of rows, in the order in which they come: sorting is left to
 * the caller. Each row hands its card's onPress the ActionSheet and the navigation, so a card can
 * open something without holding either itself.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { ActionSheet } from '../../../common/components/sheets/ActionSheet';
import { Footnote1TextV2, Title3TextV2, Title4TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';
import type { AdviceCard } from '../AdviceCard';
import { AdvicePicture } from './AdvicePicture';

export const AdviceList = ({ cards, navigation }: { cards: readonly AdviceCard[]; navigation: Navigation }) => (
  <View style={styles.list}>
    {cards.map((card) => (
      <Row key={card.id} {...card} navigation={navigation} />
    ))}
  </View>
);

function Row({ title, message, img, buttonText, onPress, navigation }: AdviceCard & { navigation: Navigation }) {
  const { colors } = useTheme();
  // A card without onPress is for reading: its button is disabled, and drawn in gray35 in place of
  // main.
  const ink = onPress ? 'main' : 'gray35';
  return (
    <View style={[styles.row, { backgroundColor: colors.lightGray }]}>
      <AdvicePicture name={img} />
      <View style={styles.texts}>
        <Title3TextV2>{title}</Title3TextV2>
        <Footnote1TextV2 color="gray50">{message}</Footnote1TextV2>
      </View>
      <Button disabled={!onPress} hitSlop={8} style={styles.button} onPress={() => onPress?.({ ActionSheet, navigation })}>
        <Title4TextV2 color={ink}>{buttonText}</Title4TextV2>
        <Icon icon={IconNames.FORWARD} size={14} color={ink} />
      </Button>
    </View>
  );
}

/**
 * The row's minimum height is that of the picture with its padding: 54 + 2 × 11 = 76. Longer texts
 * make it grow.
 */
const styles = StyleSheet.create({
  list: { gap: 12 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 76,
    paddingVertical: 11,
    paddingHorizontal: 12,
    borderRadius: 16,
  },
  texts: { flex: 1, gap: 2 },
  button: { flexDirection: 'row', gap: 2 },
});
