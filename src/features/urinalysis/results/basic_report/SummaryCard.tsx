/*
 * Sums up the findings in a card with one of two faces. If a count is above zero, it shows a tile
 * for each of the first two kinds; otherwise it shows a congratulation alone.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Title2TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';

interface SummaryCardProps {
  /**
   * An undefined value means the report gave no count, which is different from 0.
   */
  found: readonly { value?: number; text?: string }[];
}

/**
 * Colours of the tiles by position. The length also caps how many tiles are drawn.
 */
const inks = ['alert', 'sub'] as const;

/** What the test has found, by kind. */
export function SummaryCard({ found }: SummaryCardProps) {
  const { colors } = useTheme();
  // A missing count is treated as 0 here, so it cannot raise the alarm by itself.
  const hasFound = found.some(({ value = 0 }) => value > 0);
  // Counts of 0 and undefined hide the card, as good news would be unfounded. Counts of 2 and
  // undefined keep it, with tiles reading "2项" and "--".
  if (!hasFound && found.some(({ value }) => value === undefined)) return null;
  return (
    <View style={[styles.card, { backgroundColor: colors.mainGround }]}>
      <View style={styles.line}>
        <Icon icon={hasFound ? IconNames.BAD_FACE : IconNames.GOOD_FACE} size={28} color={hasFound ? 'sub' : 'main'} />
        <Title3TextV2 style={styles.text}>{hasFound ? '本次检测发现' : '恭喜你，本次检测未发现异常'}</Title3TextV2>
      </View>
      {hasFound && (
        <View style={styles.tiles}>
          {found.slice(0, inks.length).map(({ value, text }, index) => (
            <View key={index} style={styles.tile}>
              <Title2TextV2 color={inks[index]}>{value === undefined ? '--' : value > 0 ? `${value}项` : '未发现'}</Title2TextV2>
              <BodyTextV2 color="gray70">{text}</BodyTextV2>
            </View>
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16, gap: 12 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  text: { flex: 1 },
  tiles: { flexDirection: 'row', gap: 12 },
  tile: { flex: 1, padding: 12, borderRadius: 12, backgroundColor: 'white', gap: 4 },
});
