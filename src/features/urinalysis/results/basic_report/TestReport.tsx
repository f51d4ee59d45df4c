/*
 * Shows the whole report on one scrolling screen. The note comes ready in the route parameters or
 * is fetched by its id, and readBasicReport then splits it into the parts that the sections draw.
 * The level goes back into the route parameters, and the body and risk sections share one popup
 * for their explanations. Pressing an index opens its detail screen along with a collector of
 * results.
 */
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { NothingToShow } from '../../../../common/components/placeholders/NothingToShow';
import { Footnote1TextV2 } from '../../../../common/components/text/typography';
import { useLoadable } from '../../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { anyId } from '../../../../ground/readers';
import { TimeSeriesDataCollector } from '../../../../health_data/collectors';
import { ensureManager } from '../../../../health_data/ensureManager';
import { UserNote } from '../../../../health_data/notes/UserNote';
import { UserNoteAdapter } from '../../../../health_data/notes/UserNoteAdapter';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { useHeaderScroll } from '../../../../navigation/useHeaderScroll';
import { readResultCollector } from '../readResultCollector';
import { PANNEL_ID } from '../ToiletUrinalysisPannelModel';
import { levelOf, readBasicReport } from './basicReport';
import { BodyStates } from './BodyStates';
import { DiseaseRisks } from './DiseaseRisks';
import { ExplanationPopup, type Explanation } from './ExplanationPopup';
import { IndexData } from './IndexData';
import { ReportHead } from './ReportHead';
import { SummaryCard } from './SummaryCard';

type TestReportProps = FromAppContext<'healthDataManager' | 'session' | 'userProfile'> & ScreenProps<'TestReport'>;

/** The written report on a urinalysis. Only links open it, with any JSON in the place of its parameters. */
const TestReport = withAppContext(['healthDataManager', 'session', 'userProfile'])(function TestReport({
  healthDataManager,
  session,
  userProfile,
  navigation,
  route: { params = {} },
}: TestReportProps) {
  // A link can only bring plain JSON, which fails this check, so such a report is ignored and the
  // id is used instead.
  const given = params.report instanceof UserNote ? params.report : undefined;
  // Left undefined when the note is already there, which makes the loader below answer null
  // without a request.
  const urineId = given ? undefined : anyId(params.urineId);
  const found = useLoadable(async () => (urineId ? new UserNoteAdapter(session).queryById(urineId) : null), urineId);
  const note = given ?? found.value;

  const scrollProps = useHeaderScroll(navigation);
  // What the popup shows at the moment; null means that nothing is being explained.
  const [explanation, setExplanation] = useState<Explanation | null>(null);
  // The initializer runs once, so the detail screens opened from here get the same collector on
  // every press. One is built only if the parameters bring none that can be read.
  const [collector] = useState(
    () =>
      readResultCollector(params.collector) ??
      new TimeSeriesDataCollector(healthDataManager.getPannelModel(PANNEL_ID)!.dataAdapter, { fulfil: 'week' }),
  );

  const level = note && levelOf(note);
  useEffect(() => {
    // Replaces whatever level a link may have brought with the one computed from the note. Setting
    // the parameter runs this effect again, and the comparison is what ends the loop.
    if (params.level !== level) navigation.setParams({ level });
  }, [navigation, level, params.level]);

  // This return has to stay below the hooks, which must run in the same order on every render.
  if (!note) {
    // With neither a note nor an id there is nothing to load, so no retry is offered.
    if (!urineId) return <NothingToShow />;
    return <LoadGuard state={found.state} onRetry={found.load} />;
  }

  const report = readBasicReport(note);
  // A section is drawn only if its summary item exists; states, risks or indices that arrive
  // without their summary stay hidden.
  return (
    <View style={styles.screen}>
      <Animated.ScrollView {...scrollProps}>
        <ReportHead note={note} state={report.state} profile={userProfile} />
        <View style={styles.content}>
          {report.found && <SummaryCard found={report.found} />}
          {report.bodySummary && (
            <BodyStates summary={report.bodySummary} states={report.bodyStates} onExplain={setExplanation} />
          )}
          {report.riskSummary && <DiseaseRisks summary={report.riskSummary} risks={report.risks} onExplain={setExplanation} />}
          {report.dataSummary && (
            <IndexData
              report={report}
              title={report.dataSummary.name}
              onPress={(term) =>
                navigation.navigate('ToiletUrinalysisIndexDetail', { term, recordId: report.resultId, collector })
              }
            />
          )}
          <Footnote1TextV2 color="gray50" style={styles.notice}>
            本结果仅供参考，不能代替执业医师当面诊断
          </Footnote1TextV2>
        </View>
      </Animated.ScrollView>
      <ExplanationPopup explanation={explanation} onClose={() => setExplanation(null)} />
    </View>
  );
});

export default ensureManager(TestReport);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: 'white' },
  content: { paddingHorizontal: 16, paddingBottom: 40, gap: 32 },
  notice: { textAlign: 'center' },
});
