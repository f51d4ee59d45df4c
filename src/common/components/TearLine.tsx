import { StyleSheet, View } from 'react-native';

import { useTheme } from './theme';

const NOTCH = 16;

interface TearLineProps {
  color?: string;
  /** What the card lies on; light grey unless given. */
  ground?: string;
}

/** Where a ticket would be torn: dashes between two notches, across a card. */
export function TearLine({ color, ground }: TearLineProps) {
  const { colors } = useTheme();
  const notch = [styles.notch, { backgroundColor: ground ?? colors.lightGray }];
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
