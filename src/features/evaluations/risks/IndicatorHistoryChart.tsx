/*
 * Draws the values as bars in a fixed row of slots, with a dashed line at their average. Bars and
 * line get their heights from the same function, so they can be compared by eye. The dashes depend
 * on the measured width and therefore appear only after the first layout.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Icon } from '../../../common/components/icons/Icon';
import { Footnote1TextV2, LabelText, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { rounded } from '../../../ground/rounded';

/**
 * The slots are drawn even when there are fewer values, so that a short history keeps the same
 * spacing.
 */
const SLOTS = 10;
const HIGHEST = 50;
const LABEL_HEIGHT = 16;
/**
 * The width of a dash plus its margins, 4 + 2 + 2. It must change together with the `dash` style.
 */
const DASH_SPACE = 8;

/** The values of an index, the latest last. */
export function IndicatorHistoryChart({ values }: { values: readonly number[] }) {
  const { colors } = useTheme();
  const [width, setWidth] = useState(0);
  // An empty list has no maximum and no average. The return stands after the hooks, which must run
  // on each render.
  if (!values.length) return null;

  const highest = Math.max(...values);
  const average = rounded(values.reduce((sum, value) => sum + value, 0) / values.length, 1);
  // Scales to the highest value: of 20 and 40, the bars get heights 25 and 50, and the average of
  // 30 lies at 37.5. Negative values count as 0, and the check on `highest` avoids a division by
  // zero when no value is above 0.
  const heightOf = (value: number) => (highest > 0 ? (HIGHEST * Math.max(value, 0)) / highest : 0);

  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Title3TextV2 style={styles.title}>历史数据</Title3TextV2>
        <View style={styles.caption}>
          <Icon icon="DATA_COLOR" size={16} color="gray70" />
          <Footnote1TextV2 color="gray70">{`近${values.length}次平均值${average}`}</Footnote1TextV2>
        </View>
      </View>
      <View style={styles.slots} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
        <View style={[styles.average, { bottom: LABEL_HEIGHT + 2 + heightOf(average) }]}>
          {Array.from({ length: Math.ceil(width / DASH_SPACE) }, (_, nth) => (
            <View key={nth} style={[styles.dash, { backgroundColor: colors.lineGray }]} />
          ))}
        </View>
        {Array.from({ length: SLOTS }, (_, place) => {
          const value = values[place];
          // With three values this is place 2; that slot alone gets the strong colour and the
          // caption below.
          const isLatest = place === values.length - 1;
          return (
            <View key={place} style={styles.slot}>
              {value !== undefined && (
                <>
                  <LabelText color={isLatest ? 'indexGround' : 'gray35'}>{Math.max(value, 0)}</LabelText>
                  <View
                    style={[
                      styles.bar,
                      { height: heightOf(value), backgroundColor: colors[isLatest ? 'indexGround' : 'gray10'] },
                    ]}
                  />
                </>
              )}
              <LabelText color="indexGround" style={styles.label}>
                {isLatest && '本次'}
              </LabelText>
            </View>
          );
        })}
      </View>
    </View>
  );
}

/**
 * The average line is positioned absolutely, so it takes no slot's room, and it cuts off the last
 * dash: a width of 300 needs 37.5 dashes and gets 38.
 */
const styles = StyleSheet.create({
  card: { gap: 16, padding: 16, borderRadius: 20, backgroundColor: 'white' },
  head: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 4 },
  title: { flexGrow: 1 },
  caption: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  slots: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between' },
  slot: { alignItems: 'center', width: 24 },
  bar: { width: 10, borderRadius: 5 },
  label: { height: LABEL_HEIGHT },
  average: { position: 'absolute', right: 0, left: 0, flexDirection: 'row', overflow: 'hidden' },
  dash: { width: 4, height: 1, marginHorizontal: 2 },
});
