/*
 * Draws a circle that is filled with the main colour and holds an icon while checked, and is an
 * empty grey ring otherwise. It takes no taps and has no role of its own, so the row around it
 * must provide both.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { useTheme } from '../../../common/components/theme';

/** The round mark of something that is chosen, or can be. */
export function CheckMark({ checked }: { checked: boolean }) {
  const { colors } = useTheme();
  const look = checked ? { backgroundColor: colors.main, borderColor: colors.main } : { borderColor: colors.gray15 };
  return <View style={[styles.mark, look]}>{checked && <Icon icon={IconNames.CHOSEN} size={14} color="white" />}</View>;
}

/**
 * A radius of 11 is half of 22, which makes the square a circle; change them together.
 */
const styles = StyleSheet.create({
  mark: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 22,
    height: 22,
    borderWidth: 1,
    borderRadius: 11,
    backgroundColor: 'white',
  },
});
