import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { DeviceBack } from '../../../../common/components/DeviceBack';
import { LoadGuard } from '../../../../common/components/LoadGuard';
import { useTheme } from '../../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../../common/context/withAppContext';
import { Loadable } from '../../../../ground/Loadable';
import { text } from '../../../../ground/readers';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import { useArrival } from '../../../../navigation/useArrival';
import { QuestionPage } from './QuestionPage';
import { useExit } from './useExit';

type Props = ScreenProps<'EvaluationQuestions'> & FromAppContext<'userSpace'>;

/** Asks the questions of a questionnaire, or those of a report once more. */
function EvaluationQuestions(props: Props) {
  const { qnrId, reportId } = props.route.params ?? {};
  // A link can ask for other questions while these are open.
  return <Questions key={`${text(qnrId)}/${text(reportId)}`} {...props} />;
}

export default withAppContext(['userSpace'])(EvaluationQuestions);

const Questions = observer(function Questions({ userSpace, ...screen }: Props) {
  const { colors } = useTheme();
  const { allAnswered, ...params } = screen.route.params ?? {};
  const qnrId = text(params.qnrId);
  const reportId = text(params.reportId);
  const [isRefilled, setRefilled] = useState(false);
  const isReadOnly = !qnrId && Boolean(reportId) && allAnswered === true && !isRefilled;
  const exit = useExit(screen, !isReadOnly);
  const hasArrived = useArrival();

  const [questionnaire] = useState(() => new Loadable(load, userSpace.session));
  useEffect(() => void questionnaire.load(), [questionnaire]);

  async function load() {
    const store = userSpace.healthEvaluationManager;
    const found = qnrId ? await store.getQnr(qnrId) : reportId && (await store.getReportQnr(reportId));
    if (!found) throw new Error('Failed to get qnr');
    return found;
  }

  return (
    <View style={[styles.screen, { backgroundColor: colors.mainGround }]}>
      <DeviceBack onPress={() => void exit()} />
      <LoadGuard state={questionnaire.state} onRetry={() => void questionnaire.load()}>
        {questionnaire.value && (
          <QuestionPage
            {...screen}
            questionnaire={questionnaire.value}
            isReadOnly={isReadOnly}
            onRefill={() => setRefilled(true)}
            hasArrived={hasArrived}
          />
        )}
      </LoadGuard>
    </View>
  );
});

const styles = StyleSheet.create({ screen: { flex: 1 } });
