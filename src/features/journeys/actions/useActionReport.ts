import { useState } from 'react';

import { show } from '../../../common/components/dialogs/toast';
import { clock } from '../../../ground/clock';
import type { ActionDetail } from '../journeyPlans';
import type { JourneyActionProps } from './journeyActionScreen';
import { visitOf } from './visitOf';

type Stores = Pick<JourneyActionProps, 'session' | 'journeyManager' | 'calendarActions'>;

/**
 * Lets a screen report that its action is done. It looks so at once; after a failure it turns back, people are told, and
 * can try again. Left open overnight, it is about the action of today, or else makes up for the one that `isOver`.
 */
export function useActionReport(detail: ActionDetail, { session, journeyManager, calendarActions }: Stores) {
  const [visited] = useState(() => visitOf(calendarActions, detail));
  const [doneOn, setDoneOn] = useState<string>();
  const { id, state, date = clock.today } = visited.action;
  const isOver = state === 'expired';

  function send(result?: object) {
    if (!isOver)
      return journeyManager.journeyAction({ cmd: 'update_action', actionId: detail.id, progress: detail.default_target, result });
    const madeUp = calendarActions.change(() => calendarActions.expiredFinish(id));
    return madeUp.then(() => true).catch(() => false);
  }

  /** Tells whether the server has it. */
  async function report(result?: object) {
    setDoneOn(date);
    const isSent = await send(result);
    if (!isSent && !session.ended) {
      show('操作失败');
      setDoneOn(undefined);
    }
    return isSent;
  }

  return { visited, isOver, isDone: doneOn === date, report };
}
