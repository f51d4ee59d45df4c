import { lazy, type ComponentType } from 'react';

import { loadPart } from '../platform/loadPart';
import { PartGoneError } from '../platform/PartGoneError';
import { phone } from '../platform/phone';
import { LoadFailedView } from './components/placeholders/LoadFailedView';

type Load<Props> = () => Promise<{ default: ComponentType<Props> }>;

/** A screen that loads when it is first opened. Without a line it keeps trying, and the rest of the app goes on. */
export const lazyScreen = <Props,>(load: Load<Props>) =>
  lazy(() =>
    loadPart(load).catch((error: unknown) => {
      if (error instanceof PartGoneError) return { default: AppReplaced };
      throw error;
    }),
  );

/** Only the newer app, which starts with the next opening, has the screen. */
const AppReplaced = () => (
  <LoadFailedView
    titleTop="应用有新版本"
    titleBottom="重新打开后即可继续使用"
    buttonText="重新打开"
    onRetry={() => phone.scriptUpdates.restart()}
  />
);
