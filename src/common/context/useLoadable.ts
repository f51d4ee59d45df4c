import { reaction } from 'mobx';
import { useEffect, useMemo, useReducer } from 'react';

import { Loadable } from '../../ground/Loadable';

/**
 * What a screen asks for when it opens, and anew when `wanted` changes, as when a link asks an open screen for something
 * else.
 */
export function useLoadable<Value>(request: () => Promise<Value>, wanted?: unknown) {
  // eslint-disable-next-line react-hooks/exhaustive-deps -- the request is new each time that the screen is drawn
  const loadable = useMemo(() => new Loadable(request), [wanted]);
  // Not every screen is an observer.
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  useEffect(() => {
    const unfollow = reaction(() => [loadable.value, loadable.progress], redraw);
    void loadable.load();
    return unfollow;
  }, [loadable]);
  return loadable;
}
