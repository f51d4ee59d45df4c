import type { AppSpace } from '../../app/AppSpace';
import { CONFIG, documentIn, requestAsync, transformFromSirenArray, USUAL_PATIENCE_MS } from '../../ground/requests';
import { phone } from '../../platform/phone';
import { compareVersions, parseVersion } from './versions';

export const SKIPPED_VERSION = 'skippedVersion';

export interface AppVersionInfo {
  version: string;
  note?: string;
  /** The download page or the installer. */
  url: string;
}

export interface VersionCheck {
  /** Its version is missing when the phone does not tell it. */
  currentVersion: { version?: string };
  latestVersion?: AppVersionInfo;
  needsUpdate: boolean;
  /** Without an answer there is no newer version to offer, though there may be one. */
  isAnswered: boolean;
}

export async function fetchLatestAppVersion() {
  const { api_endpoint, api_root, app_id } = CONFIG;
  const path = `/app_runtime/apps/${app_id}/platforms/android/versions`;
  const response = await requestAsync(api_endpoint + api_root + path, { params: { latest: true } }, USUAL_PATIENCE_MS);
  const [latest] = transformFromSirenArray(await documentIn(response));
  return latest as AppVersionInfo | undefined;
}

/** Fails when a version is none. */
export async function checkAppVersion(): Promise<VersionCheck> {
  let isAnswered = true;
  const latestVersion = await fetchLatestAppVersion().catch((error: unknown) => {
    console.warn('Cannot ask for the latest version', error);
    isAnswered = false;
    return undefined;
  });
  const version = phone.deviceInformation.appVersion || undefined;
  const needsUpdate = compareVersions(latestVersion?.version, version) > 0;
  return { currentVersion: { version }, latestVersion, needsUpdate, isAnswered };
}

/** Whether the person should hear of it at the start. Small steps with an odd third number are not worth a question. */
export async function shouldPromptUpdate({ currentVersion, latestVersion, needsUpdate }: VersionCheck, { kvStore }: AppSpace) {
  const latest = parseVersion(latestVersion?.version ?? '');
  const installed = parseVersion(currentVersion.version ?? '');
  if (!needsUpdate || !latest || !installed) return false;
  if (latestVersion?.version === (await kvStore.getItem(SKIPPED_VERSION))) return false;
  return latest[0] !== installed[0] || latest[1] !== installed[1] || latest[2] % 2 === 0;
}
