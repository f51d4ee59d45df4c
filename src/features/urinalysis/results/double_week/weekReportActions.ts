import type { UserSpace } from '../../../../app/UserSpace';
import { text } from '../../../../ground/readers';
import type { PageActions } from '../../../../navigation/obeyPage';
import type { Navigation } from '../../../../navigation/routeTypes';
import { reportActions } from '../reports/pages/reportActions';

interface WeekReportActionParts {
  navigation: Navigation;
  userSpace: UserSpace;
  setTint: (tint: string) => void;
  reload: () => void;
  reloadLater: () => void;
}

/** What the page can ask for: a part of what the page of a test report can, and a questionnaire of its own. */
export function weekReportActions({ navigation, userSpace, setTint, reload, reloadLater }: WeekReportActionParts): PageActions {
  const { geStatus, goActionDetail, goHealthPlan } = reportActions({
    navigation,
    userSpace,
    title: '',
    changeHeader: () => {},
    reload,
    reloadLater,
  });
  return {
    geStatus,
    goActionDetail,
    goHealthPlan,
    goEvaluation: () =>
      navigation.navigate('EvaluationEnter', {
        qnrId: 'urine_frequency',
        onSubmit(report: { id: string }, navigator: Navigation) {
          reload();
          userSpace.basicTestEvaluationManager.clearTipText();
          navigator.replace('EvaluationReport', { id: report.id, report });
        },
      }),
    setTintColor: ({ tintColor }) => setTint(text(tintColor) || 'gray'),
  };
}
