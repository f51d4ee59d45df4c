import { useState } from 'react';

import { show } from '../../common/components/toast';
import type { Session } from '../../ground/session';
import type { JourneyManager } from './JourneyManager';
import type { ActionDetail } from './journeyPlans';

/**
 * Lets a screen report that its action is done. It looks so at once; after a failure it turns back, people are told, and
 * can try again.
 */
export function useActionReport({ session, journeyManager }: { session: Session; journeyManager: JourneyManager }) {
  const [isDone, setDone] = useState(false);

  /** Tells whether the server has it. */
  async function report({ id: actionId, default_target: progress }: ActionDetail, result?: object) {
    setDone(true);
    const isSent = await journeyManager.journeyAction({ cmd: 'update_action', actionId, progress, result });
    if (!isSent && !session.ended) {
      show('操作失败');
      setDone(false);
    }
    return isSent;
  }

  return { isDone, report };
}
