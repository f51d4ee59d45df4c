import { StyleSheet, View } from 'react-native';

import { Footnote1TextV2 } from '../../../common/components/text/typography';
import { levelColors, useTheme } from '../../../common/components/theme';
import type { ScaleReportItem } from './scaleReportItems';

const isGrade = (level?: string): level is keyof typeof levelColors => level !== undefined && Object.hasOwn(levelColors, level);

/** All levels of a value side by side, with a mark on its own. */
export function LevelBar({ levels }: Pick<ScaleReportItem, 'levels'>) {
  const { colors } = useTheme();
  // The theme's colour for "no grade" is made for a white ground.
  const neutral = colors.white30;
  const current = levels.find(({ isCurrent }) => isCurrent)?.name ?? '暂无';
  return (
    <View accessible role="img" aria-label={`等级：${current}`} style={styles.bar}>
      {levels.map(({ name, level, isCurrent }, index) => {
        const color = isCurrent && isGrade(level) ? levelColors[level] : neutral;
        return (
          <View key={index} style={styles.level}>
            <View style={[styles.line, { backgroundColor: color }]}>
              {isCurrent && <View style={[styles.mark, { borderColor: color }]} />}
            </View>
            <Footnote1TextV2 color={isCurrent ? 'white' : 'white50'} style={styles.name}>
              {name}
            </Footnote1TextV2>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', gap: 4 },
  level: { flex: 1, gap: 10 },
  line: { height: 4, borderRadius: 2, alignItems: 'center', justifyContent: 'center' },
  mark: { width: 14, height: 14, borderRadius: 7, borderWidth: 3, backgroundColor: 'white' },
  name: { textAlign: 'center' },
});
