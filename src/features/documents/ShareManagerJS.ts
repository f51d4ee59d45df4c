/** Where a file that another app has handed over can go. */
export interface ShareDestination {
  title: string;
  icon?: unknown;
  /** Takes the file's address. Without it the destination is a `screen`. */
  func?: (url: string) => Promise<unknown>;
  onFailed?: (url: string) => unknown;
  screen?: string;
  params?: object;
}

type Provider = () => readonly ShareDestination[] | undefined;

/** The features that take files from other apps: for each type of file and each account, by a key of their own. */
export class ShareManagerJS {
  static readonly supportedTypes = ['pdf'] as const;
  private static instance?: ShareManagerJS;
  private readonly providers = new Map<string, Map<string, Provider>>();

  static getInstance() {
    return (this.instance ??= new ShareManagerJS());
  }

  /** The destinations are asked for whenever somebody chooses one. Returns what takes them away again. */
  registerShare(fileType: string, uid: string, key: string, provider: Provider = () => undefined) {
    const place = placeOf(fileType, uid);
    const providers = this.providers.get(place) ?? new Map<string, Provider>();
    this.providers.set(place, providers.set(key, provider));
    return () => void providers.delete(key);
  }

  getShareDestinations(uid: string, fileType: string): ShareDestination[] {
    const providers = [...(this.providers.get(placeOf(fileType, uid))?.values() ?? [])];
    return providers.flatMap((provider) => {
      try {
        return provider() ?? [];
      } catch (error) {
        console.warn('A receiver of shared files fails', error);
        return [];
      }
    });
  }
}

const placeOf = (fileType: string, uid: string) => JSON.stringify([fileType, uid]);

export const fileName = (path: string) => path.slice(path.lastIndexOf('/') + 1);

/** Without a dot, the whole name. */
export const fileExt = (path: string) => fileName(path).split('.').at(-1)!;
