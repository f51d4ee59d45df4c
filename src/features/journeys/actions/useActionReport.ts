import { when } from 'mobx';
import { useState } from 'react';

import { show } from '../../../common/components/dialogs/toast';
import { clock } from '../../../ground/clock';
import type { ActionDetail } from '../journeyPlans';
import type { JourneyActionProps } from './journeyActionScreen';
import { visitOf } from './visitOf';

/** How long people wait for the days, where a report needs them. */
const PATIENCE_MS = 20_000;

type Stores = Pick<JourneyActionProps, 'session' | 'journeyManager' | 'calendarActions'>;

/**
 * Lets a screen report that its action is done. It looks so at once; after a failure it turns back, people are told, and
 * can try again. Left open overnight, it is about the action of today, or else makes up for the one that `isOver`.
 */
export function useActionReport(detail: ActionDetail, { session, journeyManager, calendarActions }: Stores) {
  const [visited] = useState(() => visitOf(calendarActions, detail));
  const [doneOn, setDoneOn] = useState<string>();
  const isOver = () => visited.action.state === 'expired';
  const day = () => visited.action.date ?? clock.today;

  async function send(result?: object) {
    await when(() => visited.hasDay, { timeout: PATIENCE_MS });
    setDoneOn(day());
    if (!isOver())
      return journeyManager.journeyAction({ cmd: 'update_action', actionId: detail.id, progress: detail.default_target, result });
    await calendarActions.change(() => calendarActions.expiredFinish(visited.action.id));
    return true;
  }

  /** Tells whether the server has it. */
  async function report(result?: object) {
    setDoneOn(day());
    const isSent = await send(result).catch(() => false);
    if (!isSent && !session.ended) {
      show('操作失败');
      setDoneOn(undefined);
    }
    return isSent;
  }

  return { visited, isOver: isOver(), isDone: doneOn === day(), report };
}
