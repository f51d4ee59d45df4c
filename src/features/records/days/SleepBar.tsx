/*
 * Draws a night as one horizontal bar, with the hours of its start and end below and a legend for
 * the colours. The stretches come from readNight and are drawn in the order given, so that order
 * is the timeline.
 */
import dayjs from 'dayjs';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Depth, readNight } from './readNight';

/**
 * Light sleep has the colour of deep sleep at about 30 % opacity (4D), and waking is white at
 * about 10 % (1A). The legend takes its dots from here too, so bar and legend stay in step.
 */
const COLORS: Record<Depth, string> = { deep: '#00DCCA', light: '#00DCCA4D', awake: '#FFFFFF1A' };

interface SleepBarProps {
  stretches: ReturnType<typeof readNight>['stretches'];
  /** Unix seconds. */
  start?: number;
  /**
   * The hours appear only if both ends are known. The check is against undefined, so a time of 0
   * would still count.
   */
  end?: number;
}

/** A night from left to right, the brighter the deeper the sleep. */
export function SleepBar({ stretches, start, end }: SleepBarProps) {
  const { colors } = useTheme();
  // Cuts off the minutes and does not round: 23:40 reads 23时.
  const hour = (seconds: number) => `${dayjs.unix(seconds).format('HH')}时`;
  return (
    <View style={[styles.card, { backgroundColor: colors.white10 }]}>
      <View accessibilityLabel="睡眠阶段" style={styles.bar}>
        {stretches.map(({ depth, minutes }, index) => (
          <View key={index} style={{ flex: minutes, backgroundColor: COLORS[depth] }} />
        ))}
      </View>
      {start !== undefined && end !== undefined && (
        <View style={styles.hours}>
          <BodyTextV2 color="white50">{hour(start)}</BodyTextV2>
          <BodyTextV2 color="white50">{hour(end)}</BodyTextV2>
        </View>
      )}
      <View style={styles.legend}>
        <Meaning color={COLORS.deep} text="深睡眠" />
        <Meaning color={COLORS.light} text="浅睡眠" />
      </View>
    </View>
  );
}

const Meaning = ({ color, text }: { color: string; text: string }) => (
  <View style={styles.meaning}>
    <View style={[styles.dot, { backgroundColor: color }]} />
    <BodyTextV2 color="white75">{text}</BodyTextV2>
  </View>
);

/**
 * The width of a stretch is its flex share of the bar: 30 minutes deep and 90 light take a quarter
 * and three quarters. Hidden overflow clips the outer stretches to the rounded corners.
 */
const styles = StyleSheet.create({
  card: { padding: 16, borderRadius: 16 },
  bar: { flexDirection: 'row', height: 72, overflow: 'hidden', borderRadius: 8 },
  hours: { flexDirection: 'row', justifyContent: 'space-between', marginTop: 8 },
  legend: { flexDirection: 'row', justifyContent: 'center', gap: 24, marginTop: 12 },
  meaning: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  dot: { width: 10, height: 10, borderRadius: 5 },
});
