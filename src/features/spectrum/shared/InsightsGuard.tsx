import type { ReactNode } from 'react';

import { LoadFailedView } from '../../../common/components/LoadFailedView';
import { LoadingView } from '../../../common/components/LoadingView';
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
  const lacksData = healthDataManager.status === 'init' && healthDataManager.loadError;
  const lacksSpectrum = headLineManager.state === 'failed';
  if (lacksData || lacksSpectrum) {
    const retry = () => {
      if (lacksData) void healthDataManager.loadForReady();
      if (lacksSpectrum) void headLineManager.start();
    };
    return <LoadFailedView mode="dark" onRetry={retry} />;
  }
  const isLoading = [healthDataManager.status, headLineManager.state].some((state) => state === 'loading' || state === 'init');
  return isLoading || isWaiting ? <LoadingView bgColor="dark" /> : children;
});
