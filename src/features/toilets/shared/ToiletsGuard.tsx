import type { ReactNode } from 'react';

import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';

interface ToiletsGuardProps {
  dark?: boolean;
  /** Says that there is no toilet. */
  children: ReactNode;
}

/** Nobody should hear that they have no toilet before the server has said so: they would add theirs once more. */
export const ToiletsGuard = withAppContext(['deviceManager'])(function ToiletsGuard({
  deviceManager,
  ...props
}: ToiletsGuardProps & FromAppContext<'deviceManager'>) {
  const load = () => deviceManager.fetchDevices().catch((error: unknown) => console.warn('Cannot load the toilets', error));
  return <LoadGuard {...props} state={deviceManager.state} onRetry={load} />;
});
