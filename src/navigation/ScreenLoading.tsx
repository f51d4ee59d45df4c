import { useEffect, useState } from 'react';

import { LoadingView } from '../common/components/LoadingView';
import { GENERAL_NETWORK_DELAY_MS } from '../ground/async';

/** Takes a screen's place while it loads. One that loads fast shows nothing before. */
export function ScreenLoading() {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), GENERAL_NETWORK_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return isSlow && <LoadingView />;
}
