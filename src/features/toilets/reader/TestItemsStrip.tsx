/*
 * Shows the names of the chosen test items beside a caption, as one button with an edit icon. It
 * keeps no state: the names come from `items`, and a tap only calls `onPress`. Without `items` the
 * caption and the icon still stand there, so a choice can be made.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { Footnote1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { UrineTestItem } from '../toiletRecords';

/** The tests that a key or a finger starts, to be changed with a tap. */
export function TestItemsStrip({ items = [], onPress }: { items?: readonly UrineTestItem[]; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Button style={[styles.strip, { backgroundColor: colors.lightGray }]} onPress={onPress}>
      <View style={styles.texts}>
        <Footnote1TextV2 color="gray50">项目</Footnote1TextV2>
        <View style={styles.names}>
          {items.map(({ name }, index) => (
            <Footnote1TextV2 key={index}>{name}</Footnote1TextV2>
          ))}
        </View>
      </View>
      <Icon icon={IconNames.EDIT} size={14} color="gray50" />
    </Button>
  );
}

/**
 * The strip, its texts and the names all have to shrink, as React Native views do not by default.
 * If one of them did not, a long name would push the edit icon out instead of wrapping.
 */
const styles = StyleSheet.create({
  strip: {
    flexDirection: 'row',
    flexShrink: 1,
    gap: 8,
    minHeight: 40,
    paddingHorizontal: 12,
    paddingVertical: 8,
    borderRadius: 8,
  },
  /** Long names stand below the caption. */
  texts: { flexDirection: 'row', flexWrap: 'wrap', flexShrink: 1, columnGap: 8 },
  names: { flexShrink: 1 },
});
