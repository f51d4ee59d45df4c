/*
 * Feeds made-up blood pressure readings to a scrolling chart, and values derived from them to
 * smaller index charts, the last of which has no records. One time scale, set by the control on
 * top, drives the charts that have data. Scrolling the main chart hands back the properties of the
 * range control above it, and selecting a point fills the line of text below it.
 */
import dayjs from 'dayjs';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TimeScaleChart } from '../../common/components/charts/TimeScaleChart';
import type { TimeScale } from '../../common/components/charts/timeScales';
import { TimeRangeControl, type TimeRangeControlProps } from '../../common/components/controls/TimeRangeControl';
import { TimeScaleControl } from '../../common/components/controls/TimeScaleControl';
import { DeviceWidth } from '../../common/components/edges/deviceSize';
import { BodyText } from '../../common/components/text/typography';
import { clock } from '../../ground/clock';
import { IndexTimeChart } from '../../health_data/charts/IndexTimeChart';

interface Reading {
  id: string;
  at: number;
  high: number;
  low: number;
}

const DAYS = 200;
const SIDES = 32;

/** Mornings and evenings of some months, up and down as blood pressure goes. */
const readings = Array.from({ length: DAYS * 2 }, (_, index): Reading => {
  const at = dayjs(clock.today)
    .subtract(DAYS - Math.floor(index / 2), 'day')
    .hour(index % 2 ? 21 : 7);
  // The waves keep high within 104 to 148 and low within 65 to 91, inside the chart's value range
  // of 40 to 180, while some highs still pass the alert limit of 140.
  return {
    id: String(index),
    at: at.unix(),
    high: Math.round(126 + 16 * Math.sin(index / 9) + 6 * Math.sin(index * 2.3)),
    low: Math.round(78 + 9 * Math.sin(index / 9) + 4 * Math.sin(index * 1.7)),
  };
});
/**
 * The index charts get milliseconds, the readings hold seconds, hence the factor 1000. A low of 78
 * becomes about 6.6.
 */
const acidity = readings.map(({ id, at, low }) => ({ recordId: id, at: at * 1000, value: low / 11 - 0.5 }));
/**
 * Every fifth reading, with a word for a value: 139 gives '++', 138 gives '+', 130 gives '-'.
 */
const protein = readings
  .filter((_, index) => index % 5 === 0)
  .map(({ id, at, high }) => ({ recordId: id, at: at * 1000, value: high > 138 ? '++' : high > 130 ? '+' : '-' }));

export function ChartExamples() {
  const [timeScale, setTimeScale] = useState<TimeScale>('week');
  // Empty until the chart first reports a scroll, so the range control has to draw without any
  // properties.
  const [range, setRange] = useState<TimeRangeControlProps>({});
  const [picked, setPicked] = useState<Reading | null>(null);
  const width = DeviceWidth - SIDES;
  return (
    <View style={styles.column}>
      <TimeScaleControl timeScales={['day', 'week', 'month']} timeScale={timeScale} onChange={setTimeScale} />
      <TimeRangeControl {...range} />
      <TimeScaleChart
        scale="Qn"
        timeScale={timeScale}
        width={width}
        data={readings}
        timeGetter={({ at }) => at}
        valueRange={[40, 180]}
        yLabels={[60, 90, 140]}
        yGrids={[60, 90, 140]}
        series={[{ valueGetter: ({ high }) => high }, { valueGetter: ({ low }) => low }]}
        pointColor={({ high }: Reading) => (high > 140 ? 'alert' : { stroke: 'bloodPressureMain', fill: 'white' })}
        onScroll={({ timeRangeControlProps }) => setRange(timeRangeControlProps)}
        onSelect={setPicked}
      />
      <BodyText>{picked ? `${dayjs.unix(picked.at).format('M月D日 HH:mm')} ${picked.high}/${picked.low}` : '未选择'}</BodyText>
      <IndexTimeChart term={{ scale: 'Qn', normalRange: [5, 8] }} records={acidity} timeScale={timeScale} width={width} />
      <IndexTimeChart
        term={{ scale: 'Ord', normalRange: ['-'], ordValues: ['-', '+-', '+', '++'] }}
        records={protein}
        timeScale={timeScale}
        width={width}
      />
      <IndexTimeChart term={{ scale: 'Qn' }} records={[]} width={width} />
    </View>
  );
}

const styles = StyleSheet.create({ column: { width: '100%', alignItems: 'center', gap: 12 } });
