import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';

import { IconNames } from '../../../../common/components/icons/Icon';
import { SafeScrollView } from '../../../../common/components/lists/SafeScrollView';
import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { NothingToShow } from '../../../../common/components/placeholders/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { anyId } from '../../../../ground/readers';
import { indexFacts } from '../../../../health_data/charts/indexFacts';
import { useRecordSearch } from '../../../../health_data/charts/useRecordSearch';
import { ensureManager } from '../../../../health_data/ensureManager';
import { LabTestTerm } from '../../../../health_data/ontology/LabTestTerm';
import { NavigationIconButton } from '../../../../navigation/headerButtons';
import type { Navigation, ScreenProps } from '../../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { readResultCollector, type ResultCollector } from '../readResultCollector';
import { indexArticles } from '../shared/indexArticles';
import { ArticleEntry } from './ArticleEntry';
import { IndexOverTime } from './IndexOverTime';
import { openArticle } from './openArticle';
import { SelectedValue } from './SelectedValue';

/** One index over weeks and months, and what it means. A link can bring any JSON in the place of its parameters. */
function ToiletUrinalysisIndexDetail({ navigation, route: { params = {} } }: ScreenProps<'ToiletUrinalysisIndexDetail'>) {
  const { collector: given } = params;
  const term = params.term instanceof LabTestTerm ? params.term : undefined;
  const collector = readResultCollector(typeof given === 'function' ? given() : given);
  const recordId = anyId(params.recordId);

  useLayoutEffect(() => {
    if (!term || !collector) return;
    const openHistory = () => navigation.navigate('ToiletUrinalysisIndexHistory', { term, collector });
    const headerRight = () => (
      <NavigationIconButton right icon={IconNames.HISTORY} accessibilityLabel="历史" onPress={openHistory} />
    );
    navigation.setOptions({ title: term.name, headerRight });
  }, [navigation, term, collector]);

  if (!term || !collector) return <NothingToShow />;
  // Asked for another value, an open page begins anew.
  return <IndexPage key={`${term.id} ${recordId}`} {...{ navigation, term, collector, recordId }} />;
}

export default ensureManager(ToiletUrinalysisIndexDetail);

interface IndexPageProps {
  navigation: Navigation;
  term: LabTestTerm;
  collector: ResultCollector;
  /** The result to select first. */
  recordId?: string;
}

const IndexPage = withAppContext(['appSpace'])(function IndexPage({
  appSpace,
  navigation,
  term,
  collector,
  recordId,
}: IndexPageProps & FromAppContext<'appSpace'>) {
  const scrollProps = useHeaderScroll(navigation);
  const [selectedId, setSelectedId] = useState(recordId);
  const { state, load } = useRecordSearch(collector, recordId);
  const facts = indexFacts(collector.records, term.id);

  if (!facts.length && state !== 'loaded') return <LoadGuard state={state} onRetry={load} />;
  return (
    <SafeScrollView {...scrollProps} keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
      <IndexOverTime term={term} collector={collector} facts={facts} selectedId={selectedId} onSelect={setSelectedId} />
      <SelectedValue term={term} record={collector.records.find(({ id }) => id === selectedId)} />
      {indexArticles[term.id] && <ArticleEntry name={term.name} onPress={() => openArticle(navigation, appSpace, term)} />}
    </SafeScrollView>
  );
});

const styles = StyleSheet.create({ content: { paddingBottom: 48 } });
