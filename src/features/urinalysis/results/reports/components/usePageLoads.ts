import { useEffect, useState } from 'react';

import { sleep } from '../../../../../ground/async';
import { phone } from '../../../../../platform/phone';

/** What an action has changed shows on a page only after a moment. */
const SERVER_NEEDS_MS = 3000;

/** When a page loads anew: `count` is a key for it. That is also when the person comes back from another app. */
export function usePageLoads() {
  const [count, setCount] = useState(0);
  const [isWaiting, setIsWaiting] = useState(false);

  const reload = () => setCount((loads) => loads + 1);
  useEffect(() => phone.appLife.onStateChange((state) => state === 'active' && reload()), []);

  function reloadLater() {
    setIsWaiting(true);
    void sleep(SERVER_NEEDS_MS).then(() => setIsWaiting(false));
  }

  return { count, isWaiting, reload, reloadLater };
}
