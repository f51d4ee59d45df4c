import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/Icon';
import { useTheme } from '../../../common/components/theme';
import { HeadTextV2 } from '../../../common/components/typography';

interface AboutRowProps {
  title: string;
  isLast?: boolean;
  onPress: () => void;
  /** What stands at its right end, in place of the arrow. */
  children?: ReactNode;
}

export function AboutRow({ title, isLast = false, onPress, children }: AboutRowProps) {
  const { colors } = useTheme();
  return (
    <Button
      style={[styles.row, { borderBottomColor: colors.lineGray, borderBottomWidth: isLast ? 0 : StyleSheet.hairlineWidth }]}
      onPress={onPress}
    >
      <HeadTextV2>{title}</HeadTextV2>
      <View style={styles.end}>{children ?? <Icon icon={IconNames.FORWARD} size={20} color="gray35" />}</View>
    </Button>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'center',
    justifyContent: 'space-between',
    minHeight: 60,
    paddingVertical: 8,
  },
  end: { flexDirection: 'row', alignItems: 'center' },
});
