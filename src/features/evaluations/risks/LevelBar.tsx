import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../common/components/theme';
import { levelOf } from './riskKinds';

const GRADES = [5, 4, 3, 2, 1];

/** Fills up with the grade. It brings its own ground, so that it can be read on every colour. */
export function LevelBar({ grade = 0 }: { grade?: number }) {
  const { colors } = useTheme();
  const { color } = levelOf(grade);
  return (
    <View style={styles.bar}>
      {GRADES.map((step) => (
        <View key={step} style={[styles.step, { backgroundColor: step <= grade ? colors[color] : colors.gray10 }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 2, padding: 3, borderRadius: 7, backgroundColor: 'white' },
  step: { width: 8, height: 8, borderRadius: 3 },
});
