import type { TimeScaleChartProps } from '../../common/components/charts/chartTypes';
import { TimeScaleChart } from '../../common/components/charts/TimeScaleChart';
import { PICKED_LINE } from './chartColors';
import { NiceScale } from './chartScales';

/** A value that was measured elsewhere. */
export interface ExternalValue {
  /** In milliseconds. */
  at: number;
  value: number;
  unit?: string;
}

interface ExternalTimeChartProps extends Omit<
  TimeScaleChartProps<ExternalValue>,
  'data' | 'timeGetter' | 'series' | 'valueRange' | 'initialSelected'
> {
  /** Oldest first. */
  records: readonly ExternalValue[];
  /** The time of the value to select first. */
  initialRecordId?: number;
}

export function ExternalTimeChart({ records, initialRecordId, ...props }: ExternalTimeChartProps) {
  const values = records.map(({ value }) => value);
  const scale = new NiceScale(values.length ? { minValue: Math.min(...values), maxValue: Math.max(...values) } : {});
  return (
    <TimeScaleChart
      {...props}
      chartType="EXTERNAL"
      scale=""
      data={records}
      timeGetter={({ at }) => at / 1000}
      series={[{ valueGetter: ({ value }) => value }]}
      valueRange={[scale.lowerBound, scale.upperBound]}
      yLabels={scale.ticks}
      yGrids={scale.ticks}
      pointColor="rgba(141,170,255,1)"
      selectedLineColor={PICKED_LINE}
      initialSelected={initialRecordId === undefined ? undefined : (records.find(({ at }) => at === initialRecordId) ?? null)}
    />
  );
}
