import { useLayoutEffect, type ComponentType } from 'react';

import { LoadFailedView } from '../common/components/LoadFailedView';
import { LoadingView } from '../common/components/LoadingView';
import { withAppContext, type FromAppContext } from '../common/context/withAppContext';

/** For screens that need the health data: they show once it runs, and may rely on it. */
export function ensureManager<Props extends object>(Screen: ComponentType<Props>, { dark = false } = {}) {
  function Guard(props: FromAppContext<'healthDataManager'>) {
    const { status, start } = props.healthDataManager;
    // A load that failed before is tried again before anybody sees that it did.
    useLayoutEffect(() => start(), [start]);

    if (status === 'running') return <Screen {...(props as unknown as Props)} />;
    return status === 'loading' ? <LoadingView /> : <LoadFailedView mode={dark ? 'dark' : 'light'} onRetry={start} />;
  }
  return withAppContext(['healthDataManager'])(Guard) as ComponentType<Props>;
}
