import { useEffect, useState } from 'react';

import { Loadable } from '../../ground/Loadable';

/** What a screen asks for when it opens. The screen must be an observer; what it asks for stays the same. */
export function useLoadable<Value>(request: () => Promise<Value>) {
  const [loadable] = useState(() => new Loadable(request));
  useEffect(() => void loadable.load(), [loadable]);
  return loadable;
}
