import type { ReactNode } from 'react';

import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';

interface InsightsGuardProps {
  /** The screen itself is not ready either. */
  isWaiting: boolean;
  children: ReactNode;
}

/** For the tabs that live on the health data and the spectrum: they show once both are there. */
export const InsightsGuard = withAppContext(['headLineManager', 'healthDataManager'])(function InsightsGuard({
  isWaiting,
  children,
  headLineManager,
  healthDataManager,
}: InsightsGuardProps & FromAppContext<'headLineManager' | 'healthDataManager'>) {
  const lacksData = healthDataManager.state === 'failed';
  const lacksSpectrum = headLineManager.state === 'failed';
  const isThere = healthDataManager.state === 'loaded' && headLineManager.state === 'running' && !isWaiting;

  function retry() {
    if (lacksData) void healthDataManager.loadForReady();
    if (lacksSpectrum) void headLineManager.start();
  }

  return (
    <LoadGuard dark state={lacksData || lacksSpectrum ? 'failed' : isThere ? 'loaded' : 'loading'} onRetry={retry}>
      {children}
    </LoadGuard>
  );
});
