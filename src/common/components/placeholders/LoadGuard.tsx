import type { ReactNode } from 'react';

import type { LoadState } from '../../../ground/Loadable';
import { LoadFailedView } from './LoadFailedView';
import { LoadingView } from './LoadingView';

interface LoadGuardProps {
  state: LoadState;
  dark?: boolean;
  onRetry: () => unknown;
  children?: ReactNode;
}

/** Holds the place of what is loaded: a sign that it is on its way, the failure with its button, or the content. */
export function LoadGuard({ state, dark = false, onRetry, children }: LoadGuardProps) {
  if (state === 'loaded') return children;
  if (state === 'failed') return <LoadFailedView mode={dark ? 'dark' : 'light'} onRetry={() => void onRetry()} />;
  return <LoadingView bgColor={dark ? 'dark' : undefined} />;
}
