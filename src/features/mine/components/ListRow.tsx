/*
 * Draws one row of a list, with a title and optional note on the left and an arrow or the caller's
 * own control on the right.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { Footnote1TextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';

interface ListRowProps {
  title: string;
  /** A second line below the title. */
  note?: string;
  /**
   * Leaves out the line below the row, so that a block doesn't end in one.
   */
  isLast?: boolean;
  /** Without it the row takes no taps; what stands at its end can. */
  onPress?: () => void;
  /** What stands at its right end, in place of the arrow. */
  children?: ReactNode;
}

export function ListRow({ title, note, isLast = false, onPress, children }: ListRowProps) {
  const { colors } = useTheme();
  // The width goes to 0 for the last row while the colour stays, so one style array serves both
  // the tappable and the plain row.
  const style = [styles.row, { borderBottomColor: colors.lineGray, borderBottomWidth: isLast ? 0 : StyleSheet.hairlineWidth }];
  // Shared by both branches below. Only null or undefined children bring the arrow: passing false
  // leaves the right end empty.
  const content = (
    <>
      <View>
        <HeadTextV2>{title}</HeadTextV2>
        {note && <Footnote1TextV2 color="gray70">{note}</Footnote1TextV2>}
      </View>
      <View style={styles.end}>{children ?? <Icon icon={IconNames.FORWARD} size={20} color="gray35" />}</View>
    </>
  );
  return onPress ? (
    <Button style={style} onPress={onPress}>
      {content}
    </Button>
  ) : (
    <View style={style}>{content}</View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    alignContent: 'center',
    justifyContent: 'space-between',
    minHeight: 60,
    paddingVertical: 8,
  },
  end: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
});
