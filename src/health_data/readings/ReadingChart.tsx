import { observer } from 'mobx-react-lite';
import { useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { TimeScaleChartProps } from '../../common/components/charts/chartTypes';
import { TimeScaleChart } from '../../common/components/charts/TimeScaleChart';
import type { TimeScale } from '../../common/components/charts/timeScales';
import { TimeRangeControl, type TimeRangeControlProps } from '../../common/components/controls/TimeRangeControl';
import { TimeScaleControl } from '../../common/components/controls/TimeScaleControl';
import { LoadFailedView } from '../../common/components/placeholders/LoadFailedView';
import { useTheme, type ColorName } from '../../common/components/theme';
import type { ResultDataRecord } from '../result_data/ResultDataRecord';
import { isNormalReading, levelOf } from './readingFacts';
import type { useReadingSeries } from './useReadingSeries';

type Chart = TimeScaleChartProps<ResultDataRecord>;

interface ReadingChartProps extends Pick<Chart, 'series' | 'valueRange' | 'yLabels' | 'yGrids'> {
  readings: ReturnType<typeof useReadingSeries<ResultDataRecord>>;
  tintColor: ColorName;
  /** The reading to begin with; the newest one unless given. */
  firstId?: string;
  /** Null when the selected reading is gone. */
  onSelect: (record: ResultDataRecord | null) => void;
  /** What chooses the series, above the chart. */
  children?: ReactNode;
}

/** Readings over a week or a month. */
export const ReadingChart = observer(function ReadingChart({
  readings: { collector, loadOlder, hasNothing },
  tintColor,
  firstId,
  onSelect,
  children,
  ...chart
}: ReadingChartProps) {
  const { colors } = useTheme();
  const [timeScale, setTimeScale] = useState<TimeScale>('week');
  const [rangeControl, setRangeControl] = useState<TimeRangeControlProps>({});
  const { records } = collector;
  return (
    <View>
      <TimeScaleControl
        timeScales={['week', 'month']}
        timeScale={timeScale}
        tintColor={colors[tintColor]}
        containerStyle={styles.scales}
        onChange={setTimeScale}
      />
      <TimeRangeControl {...rangeControl} />
      {children}
      {hasNothing ? (
        <LoadFailedView onRetry={() => void loadOlder()} />
      ) : (
        <TimeScaleChart
          {...chart}
          key={firstId}
          scale="Qn"
          timeScale={timeScale}
          data={records}
          timeGetter={({ at }) => at / 1000}
          tintColor={tintColor}
          pointColor={(record: ResultDataRecord, series) =>
            levelOf(record, series) === 'normal' ? { stroke: tintColor, fill: 'white' } : 'alert'
          }
          rangeLevel={levelOf}
          selectedLineColor={(record: ResultDataRecord) => (isNormalReading(record) ? tintColor : 'alert')}
          initialSelected={firstId ? (records.find(({ id }) => id === firstId) ?? null) : undefined}
          onScroll={({ timeRangeControlProps }) => setRangeControl(timeRangeControlProps)}
          onSelect={onSelect}
          onClear={() => onSelect(null)}
          onEndReached={() => void loadOlder()}
        />
      )}
    </View>
  );
});

const styles = StyleSheet.create({ scales: { marginVertical: 12 } });
