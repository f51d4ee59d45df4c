/*
 * Loads a questionnaire by the ids in the route and hands it to the page that asks its questions.
 * Whether the answers can be changed is settled here, and that decides both what the page offers
 * and whether leaving asks for confirmation.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeviceBack } from '../../../../common/components/phone/DeviceBack';
import { LoadGuard } from '../../../../common/components/placeholders/LoadGuard';
import { useTheme } from '../../../../common/components/theme';
import { useLoadable } from '../../../../common/context/useLoadable';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { anyId } from '../../../../ground/readers';
import { renewedBy } from '../../../../navigation/renewedBy';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { useArrival } from '../../../../navigation/useArrival';
import { QuestionPage } from './QuestionPage';
import { useExit } from './useExit';

type Props = ScreenProps<'EvaluationQuestions'> & FromAppContext<'healthEvaluationManager'>;

/** Asks the questions of a questionnaire, or those of a report once more. */
function EvaluationQuestions({ healthEvaluationManager: store, ...screen }: Props) {
  const { colors } = useTheme();
  const { allAnswered, ...params } = screen.route.params ?? {};
  const qnrId = anyId(params.qnrId);
  const reportId = anyId(params.reportId);
  const [isRefilled, setRefilled] = useState(false);
  // Only a report can be read-only, so a `qnrId` rules it out, and `allAnswered` must be exactly
  // true. Refilling lifts it for as long as the screen stays mounted.
  const isReadOnly = !qnrId && Boolean(reportId) && allAnswered === true && !isRefilled;
  // Looking at answers loses nothing, so the question before leaving is kept for answers that can
  // be changed.
  const exit = useExit(screen, !isReadOnly);
  const hasArrived = useArrival();

  const questionnaire = useLoadable(async () => {
    // With both ids the questionnaire is fetched and the report is left aside. With neither,
    // nothing is fetched and the load fails below.
    const found = qnrId ? await store.getQnr(qnrId) : reportId && (await store.getReportQnr(reportId));
    if (!found) throw new Error('Failed to get qnr');
    return found;
  });

  return (
    <View style={[styles.screen, { backgroundColor: colors.mainGround }]}>
      <DeviceBack onPress={() => void exit()} />
      <LoadGuard state={questionnaire.state} onRetry={questionnaire.load}>
        {questionnaire.value && (
          <QuestionPage
            {...screen}
            questionnaire={questionnaire.value}
            store={store}
            isReadOnly={isReadOnly}
            onRefill={() => setRefilled(true)}
            hasArrived={hasArrived}
          />
        )}
      </LoadGuard>
    </View>
  );
}

export default renewedBy(['qnrId', 'reportId'], withAppContext(['healthEvaluationManager'])(EvaluationQuestions));

const styles = StyleSheet.create({ screen: { flex: 1 } });
