import { collection, done } from '../server/answers';
import { anyone, type ResourceGroup } from '../server/routes';
import type { AppVersion } from '../world/AppVersion';
import { downloadPage } from '../pages/downloadPage';

const INSTALLER_BYTES = 6 * 1024 * 1024;

/** Where the app learns of its newer versions, and where people get them. */
export const versions: ResourceGroup = (simulator) => {
  const installer = () => ({
    status: 200,
    type: 'application/vnd.android.package-archive',
    body: installerOf(simulator.appVersions[0]),
  });

  return [
    anyone('GET /api/app_runtime/apps/:app/platforms/android/versions', () => collection(simulator.appVersions)),

    anyone('PUT /simulator/versions', ({ body }) => {
      simulator.appVersions = body.versions as AppVersion[];
      return done;
    }),

    // A version has one address, for people and for the phone that fetches the installer.
    anyone('GET /talven/download', ({ headers }) =>
      headers.accept?.includes('text/html')
        ? { status: 200, type: 'text/html; charset=utf-8', body: downloadPage(simulator.appVersions[0]) }
        : installer(),
    ),
    anyone('GET /talven/download/lanqi.apk', installer),
  ];
};

/** It holds nothing to run: its version, and as many bytes as an installer would have. */
function installerOf(newest?: AppVersion) {
  const file = Buffer.alloc(INSTALLER_BYTES);
  file.write(`lanqi ${newest?.version ?? ''}\n`);
  return file;
}
