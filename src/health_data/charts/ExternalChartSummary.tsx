import type { TimeScale } from '../../common/components/charts/timeScales';
import type { TimeRange } from '../../common/components/controls/rangeLabel';
import { DataText } from '../../common/components/text/typography';
import { averageOf } from './averageOf';
import type { ExternalValue } from './ExternalTimeChart';
import { SummaryFrame } from './Summary';

interface ExternalChartSummaryProps {
  term: { unit?: string; type?: string };
  visibleFacts: readonly ExternalValue[];
  timeRange: TimeRange;
  timeScale: TimeScale;
}

/** The average of what the chart shows. */
export const ExternalChartSummary = ({ term, visibleFacts, timeRange, timeScale }: ExternalChartSummaryProps) => (
  <SummaryFrame label="平均" unit={visibleFacts[0]?.unit ?? term.unit} timeRange={timeRange}>
    <DataText>{averageOf(visibleFacts, timeScale, term.type)}</DataText>
  </SummaryFrame>
);
