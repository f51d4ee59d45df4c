import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { ANDROID_BUILD, buildAndroidScript } from '../../scripts/build.mjs';

/** Vitest calls it once, before all tests. */
export const setup = () => buildAndroidScript();

/** The script as a phone gets it, just before it is compiled; only its server and its `BUILD_APP` are put in. */
export function androidScript(server = ANDROID_BUILD.server, app = '') {
  const read = (file: string) => readFileSync(join(ANDROID_BUILD.directory, file), 'utf8');
  const { bundle } = JSON.parse(read('metadata.json')).fileMetadata.android;
  return read(bundle).replaceAll(ANDROID_BUILD.server, server).replace(`"${ANDROID_BUILD.app}"`, `"${app}"`);
}
