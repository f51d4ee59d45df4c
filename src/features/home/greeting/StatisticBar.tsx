import { StyleSheet, View } from 'react-native';

const COLORS = ['#F76060', '#02DDCA', '#5F5F5F'];

/** What share is abnormal, normal, and without valid data. */
export function StatisticBar({ counts }: { counts: readonly number[] }) {
  const total = counts.reduce((sum, count) => sum + count, 0);
  const shares = total ? counts : [0, 0, 1];
  return (
    <View style={styles.bar}>
      {COLORS.map(
        (color, index) =>
          // Also without width it would glow.
          shares[index]! > 0 && (
            <View key={color} style={{ flex: shares[index], backgroundColor: color, boxShadow: `0 0 5px ${color}` }} />
          ),
      )}
    </View>
  );
}

const styles = StyleSheet.create({ bar: { flexDirection: 'row', alignSelf: 'stretch', height: 2 } });
