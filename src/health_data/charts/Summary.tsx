import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { rangeLabel, type TimeRange } from '../../common/components/controls/rangeLabel';
import { BodyTextV2, DataText, DataUnitText } from '../../common/components/text/typography';
import type { LabTestTerm } from '../ontology/LabTestTerm';
import { levelColor } from './chartColors';
import { CountBadge } from './CountBadge';
import type { IndexFact } from './indexFacts';

interface SummaryProps {
  term: Pick<LabTestTerm, 'scale' | 'unit'>;
  visibleFacts?: readonly Pick<IndexFact, 'value' | 'isNormal'>[];
  timeRange: TimeRange;
  /** On a dark ground. */
  dark?: boolean;
}

/** Sums up a stretch of time of an index. */
export function Summary({ term, visibleFacts = [], timeRange, dark }: SummaryProps) {
  const isNumber = term.scale === 'Qn';
  if (isNumber || !visibleFacts.length) {
    // On a strip, a dash is a result.
    const text = isNumber ? spanOf(visibleFacts.map(({ value }) => Number(value))) : '暂无数据';
    return (
      <SummaryFrame label="摘要" unit={isNumber ? term.unit : undefined} timeRange={timeRange} dark={dark}>
        <DataText color={dark ? 'white' : 'gray'}>{text}</DataText>
      </SummaryFrame>
    );
  }
  const abnormal = visibleFacts.filter(({ isNormal }) => !isNormal).length;
  return (
    <SummaryFrame label="摘要" timeRange={timeRange} dark={dark}>
      <DataText color={levelColor(!abnormal)}>{abnormal ? '阳性' : '无异常'}</DataText>
      {abnormal > 0 && <CountBadge count={abnormal} isNormal={false} />}
    </SummaryFrame>
  );
}

function spanOf(values: readonly number[]) {
  const numbers = values.filter(Number.isFinite).sort((one, other) => one - other);
  return [...new Set([numbers[0] ?? '-', numbers.at(-1) ?? '-'])].join('-');
}

interface SummaryFrameProps {
  label: string;
  unit?: string;
  timeRange: TimeRange;
  dark?: boolean;
  children: ReactNode;
}

/** A value for all that a chart shows, and the period that this is. */
export function SummaryFrame({ label, unit, timeRange, dark, children }: SummaryFrameProps) {
  const ink = dark ? 'white50' : 'gray70';
  return (
    <View style={styles.summary}>
      <BodyTextV2 color={ink}>{label}</BodyTextV2>
      <View style={styles.value}>
        {children}
        {unit && <DataUnitText color={ink}>{unit}</DataUnitText>}
      </View>
      <BodyTextV2 color={ink}>{rangeLabel(timeRange, 'DD日')}</BodyTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { paddingHorizontal: 24, gap: 4 },
  value: { flexDirection: 'row', alignItems: 'baseline', gap: 6 },
});
