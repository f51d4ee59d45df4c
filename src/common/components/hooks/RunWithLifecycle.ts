import { useEffect, useState } from 'react';

import { assert } from '../../../ground/async';

type Run = () => void | (() => void);

/** Runs something once for as long as its screen lives; what it returns is called at the end. */
export function RunWithLifecycle({ run }: { run?: Run | null }) {
  const [firstRun] = useState(() => run);
  useEffect(() => {
    assert(!firstRun || typeof firstRun === 'function', '`run` must be a function');
    return firstRun?.();
  }, [firstRun]);
  return null;
}
