import { show } from '../../../../common/components/dialogs/toast';
import { useBusy } from '../../../../common/components/hooks/useBusy';
import { anyId } from '../../../../ground/readers';
import { isOpen, movesFrom } from '../../../../navigation/movesFrom';
import type { ScreenProps } from '../../../../navigation/routeTypes';
import type { HealthEvaluationManager } from '../../HealthEvaluationManager';
import type { Questionnaire } from '../Questionnaire';

export interface SubmissionParts extends ScreenProps<'EvaluationQuestions'> {
  questionnaire: Questionnaire;
  /** Keeps the result at hand. */
  store: HealthEvaluationManager;
}

/** Sends the answers, and leads on from the screen. After a failure it stays as the person has left it. */
export function useSubmission({ navigation, route, questionnaire, store }: SubmissionParts) {
  const { isBusy: isSubmitting, isBusyNow, keepBusy } = useBusy();

  async function leadOn() {
    const report = await questionnaire.submit(store.doneHElist);
    if (questionnaire.session.ended) return;
    if (report) store.update([report]);
    const { reportId, onSubmit } = route.params ?? {};
    const finish = typeof onSubmit === 'function' ? onSubmit : undefined;
    const here = movesFrom(navigation, route.key);
    if (anyId(reportId)) {
      here.goBack();
      await finish?.();
    } else if (finish) {
      await finish(report, here);
    } else {
      here.replace('EvaluationReport', { id: report?.id });
    }
  }

  async function submit() {
    if (isBusyNow()) return;
    keepBusy(true);
    try {
      await leadOn();
    } catch (error) {
      console.error('Failed to submit qnr', error);
      if (isOpen(navigation, route.key)) show('提交失败');
    }
    // Once it has closed it stays busy: it can still be tapped while it goes.
    if (isOpen(navigation, route.key)) keepBusy(false);
  }

  return [isSubmitting, submit] as const;
}
