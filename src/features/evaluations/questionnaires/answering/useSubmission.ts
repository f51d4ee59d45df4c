import { useRef } from 'react';

import type { Hud } from '../../../../common/components/dialogs/Hud';
import { inToast, runUnderHud } from '../../../../common/components/dialogs/runUnderHud';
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
  const hud = useRef<Hud>(null);

  async function leadOn() {
    const sent = questionnaire.data;
    const report = await questionnaire.submit(store.doneHElist);
    if (questionnaire.session.ended) return;
    if (report) store.update([report]);
    // People have the screen back after a while, and can be changing their answers.
    if (questionnaire.data !== sent && isOpen(navigation, route.key)) return;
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
    // While it closes, it can still be tapped.
    if (isOpen(navigation, route.key)) await runUnderHud(hud, leadOn, inToast('提交失败'));
  }

  return { hud, submit };
}
