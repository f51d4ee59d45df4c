import { Suspense } from 'react';

import { lazyScreen } from '../common/lazyScreen';

/** People at home load the same entry, and nothing more of the tool than this. */
const DeviceToolRoot = lazyScreen(() => import('./DeviceToolRoot'));

export const createDeviceToolRoot = () => () =>
  function Root() {
    return (
      <Suspense>
        <DeviceToolRoot />
      </Suspense>
    );
  };
