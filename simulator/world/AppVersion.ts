/** A version of the app that people can get. */
export interface AppVersion {
  version: string;
  note: string;
  url: string;
}
