import type { ReactNode } from 'react';

import { Boundary } from '../common/components/placeholders/Boundary';
import { LoadFailedView } from '../common/components/placeholders/LoadFailedView';

/** A screen that fails while it is drawn stands alone with that: the person can try again, or go back. */
export const ScreenBoundary = ({ children }: { children: ReactNode }) => (
  <Boundary
    instead={(retry) => (
      <LoadFailedView titleTop="页面出错了" titleBottom="请重试，或返回上一页" buttonText="重试" onRetry={retry} />
    )}
  >
    {children}
  </Boundary>
);
