import { when } from 'mobx';
import { useRef } from 'react';

import { Dialog } from '../../common/components/dialogs/Dialog';

const QUESTION = { title: '行动未完成', message: '你还未完成本行动，确定退出吗？', confirmText: '结束', cancelText: '继续' };

/** Leaves an action, and asks first whoever would leave it undone. */
export function useLeaving(isUnfinished: () => boolean, leave: () => void) {
  const isAsking = useRef(false);
  return async function askAndLeave() {
    if (isAsking.current) return;
    isAsking.current = true;
    const answer = isUnfinished() ? await askUntil(() => !isUnfinished()) : 'confirm';
    isAsking.current = false;
    if (answer === 'confirm') leave();
  };
}

/** A clock can reach its target while people think about the question. */
async function askUntil(isFinished: () => boolean) {
  const finish = new AbortController();
  const unfollow = when(isFinished, () => finish.abort());
  const answer = await Dialog.confirm({ ...QUESTION, until: finish.signal });
  unfollow();
  return answer;
}
