import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useMemo } from 'react';

import { IconNames } from '../../common/components/icons/Icon';
import { LoadGuard } from '../../common/components/placeholders/LoadGuard';
import { LoadingView } from '../../common/components/placeholders/LoadingView';
import { NothingToShow } from '../../common/components/placeholders/NothingToShow';
import type { FromAppContext } from '../../common/context/withAppContext';
import { NavigationIconButton } from '../../navigation/headerButtons';
import type { Navigation, ScreenProps } from '../../navigation/routeTypes';
import { ensureManager } from '../ensureManager';
import { LabTestTerm } from '../ontology/LabTestTerm';
import { ResultDataRecord } from '../result_data/ResultDataRecord';
import { readCollector, visibleIn, type ChartCollector } from './chartCollector';
import { ChartFrame } from './ChartFrame';
import { computeFlagData } from './flagData';
import { indexFacts, measuredFacts, type IndexFact } from './indexFacts';
import { IndexTimeChart } from './IndexTimeChart';
import { RecordOfIndex } from './RecordOfIndex';
import { SelectedRecordList } from './SelectedRecordList';
import { SelectionFlag } from './SelectionFlag';
import { Summary } from './Summary';
import { useChartSelection } from './useChartSelection';
import { useOlderRecords } from './useOlderRecords';
import { useRecordSearch } from './useRecordSearch';

type IndexChartProps = FromAppContext<'healthDataManager'> & ScreenProps<'IndexChart'>;

/** One index over time. A link can bring any JSON in the place of a term and a collector. */
function IndexChart({ healthDataManager, navigation, route: { params = {} } }: IndexChartProps) {
  const { termId, recordId, collector: given } = params;
  const collector = readCollector(typeof given === 'function' ? given() : given);
  const term = params.term instanceof LabTestTerm ? params.term : healthDataManager.labTestTerms!.getTerm(String(termId));

  useLayoutEffect(() => {
    const openHistory = () => navigation.navigate('ToiletUrinalysisIndexHistory', { term, collector });
    const headerRight = () =>
      term && <NavigationIconButton right icon={IconNames.HISTORY} accessibilityLabel="历史" onPress={openHistory} />;
    navigation.setOptions({ title: term?.name ?? '', headerRight });
  }, [navigation, term, collector]);

  if (!term) return <NothingToShow text="当前无数据" />;
  const wanted = typeof recordId === 'string' ? recordId : undefined;
  // Asked for another value, an open chart begins anew.
  return (
    <ChartOfIndex key={`${term.id} ${wanted}`} navigation={navigation} term={term} recordId={wanted} collector={collector} />
  );
}

export default ensureManager(IndexChart);

interface ChartOfIndexProps {
  navigation: Navigation;
  term: LabTestTerm;
  /** What to select first. */
  recordId?: string;
  collector: ChartCollector;
}

const ChartOfIndex = observer(function ChartOfIndex({ navigation, term, recordId, collector }: ChartOfIndexProps) {
  const facts = useMemo(() => computed(() => indexFacts(collector.records, term.id)), [collector, term.id]).get();
  const measured = useMemo(() => computed(() => measuredFacts(collector.records, term.id)), [collector, term.id]);
  const { state, load } = useRecordSearch(collector, recordId);
  const isSearching = state === 'init' || state === 'loading';
  const loadOlder = useOlderRecords(collector, term.id);
  const { picked, chosen, handleListSelect, range, changeTimeScale, chartProps } = useChartSelection<IndexFact>(true);
  const { timeScale } = chartProps;

  if (!facts.length && state !== 'loaded') return <LoadGuard state={state} onRetry={load} />;

  // As long as it may still be found, nothing else is selected.
  const isExpected = Boolean(recordId) && (isSearching || facts.some((fact) => fact.recordId === recordId));
  const hasSelected = chartProps.hasSelected && (picked !== null || isExpected);
  const selected = chosen ?? picked?.datum;
  const record = selected && collector.records.find(({ id }) => id === selected.recordId);
  const flag = picked ? (
    <SelectionFlag data={computeFlagData(picked.place, chosen)} at={picked.datum.at} timeScale={timeScale} range={range} />
  ) : (
    isSearching && <LoadingView />
  );
  return (
    <ChartFrame
      navigation={navigation}
      timeScales={['day', 'week', 'month']}
      timeScale={timeScale}
      changeTimeScale={changeTimeScale}
      headline={hasSelected ? flag : <Summary term={term} visibleFacts={visibleIn(measured.get(), range)} timeRange={range} />}
    >
      <IndexTimeChart
        {...chartProps}
        term={term}
        records={facts}
        initialRecordId={recordId}
        hasSelected={hasSelected}
        listSelectedT={chosen?.at}
        onEndReached={loadOlder}
      />
      {record instanceof ResultDataRecord && <RecordOfIndex record={record} term={term} />}
      {hasSelected && picked && (
        <SelectedRecordList
          records={picked.place}
          latestId={facts.at(-1)?.recordId}
          chosen={chosen}
          onSelect={handleListSelect}
          // eslint-disable-next-line no-restricted-syntax -- called by a tap
          openReport={(reportId) => navigation.replace('UrinalysisReport', { title: '报告', reportId })}
        />
      )}
    </ChartFrame>
  );
});
