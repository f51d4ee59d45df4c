/*
 * Shows a month chart of one index and, below it, the normal range and a link to the report of the
 * selected value. The records come from the collector and are narrowed to this index by
 * indexFacts. The chart reports its selection through onSelect, which sets the id that decides
 * what stands below. A tap on the chart opens the full one with the same collector.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { DeviceWidth } from '../../../../common/components/edges/deviceSize';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { ChartCollector } from '../../../../health_data/charts/chartCollector';
import { indexFacts } from '../../../../health_data/charts/indexFacts';
import { IndexTimeChart } from '../../../../health_data/charts/IndexTimeChart';
import { NormalRange } from '../../../../health_data/charts/NormalRange';
import { useOlderRecords } from '../../../../health_data/charts/useOlderRecords';
import type { LabTestTerm } from '../../../../health_data/ontology/LabTestTerm';
import type { Navigation } from '../../../../navigation/routeTypes';

interface IndexDataProps {
  navigation: Navigation;
  term: LabTestTerm;
  collector: ChartCollector;
  /** What the page was opened with. */
  recordId?: string;
}

/** An index over the last month, with what belongs to the selected value. */
export const IndexData = observer(function IndexData({ navigation, term, collector, recordId }: IndexDataProps) {
  const { colors } = useTheme();
  const loadOlder = useOlderRecords(collector, term.id);
  // Starts with the record the page was opened with. A later change of the prop does not move the
  // selection.
  const [selectedId, setSelectedId] = useState(recordId);
  const facts = indexFacts(collector.records, term.id);
  // The id is kept rather than the fact, because the facts are worked out again on each render.
  // While no fact has this id, range and report link are both left out.
  const selected = facts.find((fact) => fact.recordId === selectedId);
  // A selected value without a report still shows its range, but no link.
  const reportId = selected?.reportId;
  return (
    <>
      <Button
        accessibilityLabel={`${term.name}图表`}
        style={styles.chart}
        onPress={() => navigation.navigate('IndexChart', { term, collector, recordId })}
      >
        <View style={styles.untouched}>
          <IndexTimeChart
            term={term}
            records={facts}
            timeScale="month"
            initialRecordId={recordId}
            width={DeviceWidth - 48}
            onSelect={(fact) => setSelectedId(fact.recordId)}
            onEndReached={loadOlder}
          />
        </View>
      </Button>
      {selected && <NormalRange term={term} />}
      {reportId && (
        <Button
          style={[styles.report, { backgroundColor: colors.lightGray }]}
          onPress={() => navigation.navigate('UrinalysisReport', { title: '报告', reportId })}
        >
          <Title3TextV2>查看检测报告</Title3TextV2>
          <Icon icon={IconNames.FORWARD} size={16} />
        </Button>
      )}
    </>
  );
});

/**
 * On a DetailPage, page and card padding take 64 from the width and the margin of -8 gives 16
 * back, hence the chart's DeviceWidth - 48: 327 on a screen of 375.
 */
const styles = StyleSheet.create({
  /** As wide as the chart, which is wider than the text of the card. */
  chart: { marginHorizontal: -8 },
  /** A tap anywhere opens the whole chart. */
  untouched: { pointerEvents: 'none' },
  report: { flexDirection: 'row', gap: 4, minHeight: 48, borderRadius: 24 },
});
