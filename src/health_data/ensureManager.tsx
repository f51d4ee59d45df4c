import { useLayoutEffect, type ComponentType } from 'react';

import { LoadGuard } from '../common/components/placeholders/LoadGuard';
import { withAppContext, type FromAppContext } from '../common/context/withAppContext';

/** For screens that need the health data: they show once it runs, and may rely on it. */
export function ensureManager<Props extends object>(Screen: ComponentType<Props>, { dark = false } = {}) {
  function Guard(props: FromAppContext<'healthDataManager'>) {
    const { state, start } = props.healthDataManager;
    // A load that failed before is tried again before anybody sees that it did.
    useLayoutEffect(() => start(), [start]);

    return (
      <LoadGuard dark={dark} state={state} onRetry={start}>
        <Screen {...(props as unknown as Props)} />
      </LoadGuard>
    );
  }
  return withAppContext(['healthDataManager'])(Guard) as ComponentType<Omit<Props, 'healthDataManager'>>;
}
