/*
 * Draws up to seven rankings as a line with a shaded area, as SVG text handed to Drawing, and puts
 * their dates below. The width is known after the first layout, and all horizontal positions
 * follow from it. Drawing and dates take the same last records and divide the width into the same
 * slots, which keeps a date under its point.
 */
import dayjs from 'dayjs';
import { useId, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { CaptionText } from '../../../common/components/text/typography';
import { Drawing } from '../../../platform/views/Drawing';
import type { RankingRecord } from './RankingDataAdapter';

/**
 * As many as RankingDataCollector loads by default. Fewer records fill the slots from the left.
 */
const SLOTS = 7;
const HEIGHT = 112;
const LINE = '#00DCCA';

/**
 * SVG counts downwards, so more percent means a smaller y: 0 lies at 111, 50 at 56 and 100 at 1.
 * One unit stays free at either edge.
 */
const yOf = (percent: number) => HEIGHT - 1 - (percent / 100) * (HEIGHT - 2);

/** How the ranking went, the oldest on the left. */
export function RankingTrendChart({ records = [] }: { records?: readonly RankingRecord[] }) {
  const [width, setWidth] = useState(0);
  // Gradients are found by id, so two charts on one page must not share theirs.
  const [gridId, areaId] = [useId(), useId()];
  const slot = width / SLOTS;
  // The middle of a slot. At a width of 350 a slot is 50 wide, and the points lie at 25, 75 and so
  // on up to 325.
  const xOf = (index: number) => (index + 0.5) * slot;
  const points = records.slice(-SLOTS).map(({ beatedPct }, index) => `${xOf(index)},${yOf(beatedPct)}`);
  const grid = Array.from(
    { length: SLOTS },
    (_, index) => `<rect x="${xOf(index) - 0.5}" width="1" height="${HEIGHT}" fill="url(#${gridId})"/>`,
  );
  // The polygon starts and ends on the line of 0 percent, under the first and the last point,
  // which closes the area. For the circles the comma of a point is replaced, so "25,56" becomes
  // the two attributes cx and cy.
  const body = `
<linearGradient id="${gridId}" x2="0" y2="1"><stop stop-color="#fff" stop-opacity=".12"/><stop offset="1" stop-color="#fff" stop-opacity="0"/></linearGradient>
<linearGradient id="${areaId}" x2="0" y2="1"><stop stop-color="${LINE}" stop-opacity=".15"/><stop offset="1" stop-color="${LINE}" stop-opacity="0"/></linearGradient>
${grid.join('')}
<polygon points="${xOf(0)},${yOf(0)} ${points.join(' ')} ${xOf(points.length - 1)},${yOf(0)}" fill="url(#${areaId})"/>
<polyline points="${points.join(' ')}" fill="none" stroke="${LINE}" stroke-width="2" stroke-linejoin="round" stroke-linecap="round"/>
${points.map((point) => `<circle cx="${point.replace(',', '" cy="')}" r="3" fill="${LINE}"/>`).join('')}`;

  return (
    <View style={styles.chart} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      <View role="img" aria-label="健康状态趋势" style={styles.drawing}>
        {width > 0 && <Drawing viewBox={`0 0 ${width} ${HEIGHT}`} body={body} />}
      </View>
      <View style={styles.days}>
        {records.slice(-SLOTS).map(({ at }, index) => (
          <CaptionText key={index} color="white50" style={styles.day}>
            {dayjs(at).format('MM/DD')}
          </CaptionText>
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  chart: { marginTop: 24 },
  drawing: { height: HEIGHT },
  days: { flexDirection: 'row', marginTop: 8 },
  day: { width: `${100 / SLOTS}%`, textAlign: 'center' },
});
