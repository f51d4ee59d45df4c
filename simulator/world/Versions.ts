import { downloadPage } from '../pages/downloadPage';
import { collection, done } from '../server/answers';
import { anyone } from '../server/routes';
import type { World } from './World';

/** A version of the app that people can get. */
export interface AppVersion {
  version: string;
  note: string;
  url: string;
}

const INSTALLER_BYTES = 6 * 1024 * 1024;

/** Where the app learns of its newer versions, and where people get them. */
export class Versions implements World {
  /** Newest first. */
  published: AppVersion[] = [];

  readonly routes = [
    anyone('GET /api/app_runtime/apps/:app/platforms/android/versions', () => collection(this.published)),

    anyone('PUT /simulator/versions', ({ body }) => {
      this.published = body.versions as AppVersion[];
      return done;
    }),

    // A version has one address, for people and for the phone that fetches the installer.
    anyone('GET /talven/download', ({ headers }) =>
      headers.accept?.includes('text/html')
        ? { status: 200, type: 'text/html; charset=utf-8', body: downloadPage(this.published[0]) }
        : this.installer(),
    ),
    anyone('GET /talven/download/lanqi.apk', () => this.installer()),
  ];

  /** It holds nothing to run: its version, and as many bytes as an installer would have. */
  private installer() {
    const body = Buffer.alloc(INSTALLER_BYTES);
    body.write(`lanqi ${this.published[0]?.version ?? ''}\n`);
    return { status: 200, type: 'application/vnd.android.package-archive', body };
  }
}
