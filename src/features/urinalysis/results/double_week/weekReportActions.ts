import type { FromAppContext } from '../../../../common/context/withAppContext';
import { text } from '../../../../ground/readers';
import type { PageActions } from '../../../../navigation/obeyPage';
import type { Navigation } from '../../../../navigation/routeTypes';
import { adviceActions } from '../reports/pages/reportActions';

interface WeekReportActionParts extends FromAppContext<'appSpace' | 'basicTestEvaluationManager'> {
  navigation: Navigation;
  setTint: (tint: string) => void;
  reload: () => void;
  reloadLater: () => void;
}

/** What the page can ask for: a part of what the page of a test report can, and a questionnaire of its own. */
export function weekReportActions({
  appSpace,
  navigation,
  basicTestEvaluationManager,
  setTint,
  reload,
  reloadLater,
}: WeekReportActionParts): PageActions {
  return {
    ...adviceActions({ appSpace, navigation, reloadLater }),
    goEvaluation: () =>
      navigation.navigate('EvaluationEnter', {
        qnrId: 'urine_frequency',
        onSubmit(report: { id: string }, navigator: Navigation) {
          reload();
          basicTestEvaluationManager.clearTipText();
          navigator.replace('EvaluationReport', { id: report.id, report });
        },
      }),
    setTintColor: ({ tintColor }) => setTint(text(tintColor) || 'gray'),
  };
}
