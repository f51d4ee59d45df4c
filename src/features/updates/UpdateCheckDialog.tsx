/*
 * Checks for a newer version after mounting and renders the dialog only if the person should be
 * asked. Until then, and after a failed check, it renders nothing.
 */
import { Suspense, useEffect, useState } from 'react';

import type { AppSpace } from '../../app/AppSpace';
import { withAppContext } from '../../common/context/withAppContext';
import { lazyScreen } from '../../common/lazyScreen';
import { checkAppVersion, shouldPromptUpdate, type VersionCheck } from './checkAppVersion';

/**
 * Loaded on demand, so a start without a prompt does not need the dialog's code.
 */
const NewVersionDialog = lazyScreen(() => import('./NewVersionDialog'));

/** Asks once, at the start of the app, whether the person wants a newer version. */
export const UpdateCheckDialog = withAppContext(['appSpace'])(function UpdateCheckDialog({ appSpace }: { appSpace: AppSpace }) {
  // Null stands for a check that still runs, has failed or found nothing to offer. Once set it
  // stays, and the dialog hides itself.
  const [found, setFound] = useState<VersionCheck | null>(null);

  useEffect(() => {
    findNewVersion(appSpace).then(setFound, (error: unknown) => console.warn('Cannot check for a newer version', error));
  }, [appSpace]);

  if (!found) return null;
  return (
    <Suspense>
      <NewVersionDialog check={found} kvStore={appSpace.kvStore} />
    </Suspense>
  );
});

async function findNewVersion(appSpace: AppSpace) {
  const check = await checkAppVersion();
  return (await shouldPromptUpdate(check, appSpace)) ? check : null;
}
