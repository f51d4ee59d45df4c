import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect } from 'react';

import { NothingToShow } from '../../../../common/components/placeholders/NothingToShow';
import { HeadText } from '../../../../common/components/text/typography';
import { newestFactOf } from '../../../../health_data/charts/indexFacts';
import { RecordHistoryList } from '../../../../health_data/lists/RecordHistoryList';
import { useSharedPages } from '../../../../health_data/lists/useSharedPages';
import { LabTestTerm } from '../../../../health_data/ontology/LabTestTerm';
import type { Navigation, ScreenProps } from '../../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { readResultCollector, type ResultCollector } from '../readResultCollector';

/** All values of one index. A link can bring any JSON in the place of its parameters. */
export default function ToiletUrinalysisIndexHistory({
  navigation,
  route: { params = {} },
}: ScreenProps<'ToiletUrinalysisIndexHistory'>) {
  const term = params.term instanceof LabTestTerm ? params.term : undefined;
  const collector = readResultCollector(params.collector);

  useLayoutEffect(() => navigation.setOptions({ title: term ? `${term.name}历史` : '' }), [navigation, term]);

  if (!term || !collector) return <NothingToShow />;
  return <IndexHistory navigation={navigation} term={term} collector={collector} />;
}

interface IndexHistoryProps {
  navigation: Navigation;
  term: LabTestTerm;
  collector: ResultCollector;
}

/** As many rows as fill a screen: a shorter list has no end that somebody could reach. */
const SCREENFUL = 20;

const IndexHistory = observer(function IndexHistory({ navigation, term, collector }: IndexHistoryProps) {
  const scrollProps = useHeaderScroll(navigation);
  const factOf = (record: (typeof collector.records)[number]) => newestFactOf(record, term.id);
  const listed = () => collector.records.filter(factOf).toReversed();
  const { loadNewer, loadOlder } = useSharedPages<unknown>(collector, { countRows: () => listed().length });
  const rows = listed();

  const isEmpty = !collector.records.length;
  useEffect(() => {
    if (isEmpty) void loadNewer();
    else if (rows.length < SCREENFUL) void loadOlder();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- asked again when there are more rows
  }, [isEmpty, rows.length]);

  return (
    <RecordHistoryList
      {...scrollProps}
      data={rows}
      renderRecord={(record) => {
        const fact = factOf(record)!;
        return <HeadText color={fact.normal ? 'gray' : 'alert'}>{fact.valueText}</HeadText>;
      }}
      refreshing={collector.forwarding}
      onRefresh={() => void loadNewer()}
      onEndReached={() => void loadOlder()}
    />
  );
});
