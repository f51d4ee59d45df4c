import { StyleSheet, View } from 'react-native';

import { useTheme } from './theme';

const NOTCH = 16;

/** Where a ticket would be torn: dashes between two notches, across a card on a light grey ground. */
export function TearLine({ color }: { color?: string }) {
  const { colors } = useTheme();
  const notch = [styles.notch, { backgroundColor: colors.lightGray }];
  return (
    <View style={styles.tear}>
      <View style={[styles.dashes, { borderColor: color ?? colors.lineGray }]} />
      <View style={[notch, styles.left]} />
      <View style={[notch, styles.right]} />
    </View>
  );
}

const styles = StyleSheet.create({
  tear: { justifyContent: 'center', height: NOTCH },
  dashes: { marginHorizontal: NOTCH, borderTopWidth: 1, borderStyle: 'dashed' },
  notch: { position: 'absolute', width: NOTCH, height: NOTCH, borderRadius: NOTCH / 2 },
  left: { left: -NOTCH / 2 },
  right: { right: -NOTCH / 2 },
});
