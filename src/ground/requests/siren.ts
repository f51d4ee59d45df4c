export const SirenMimeType = 'application/vnd.siren+json';

/** What every REST answer holds: a resource in `properties`, a collection in `entities`. */
export interface SirenDocument {
  properties?: unknown;
  entities?: ({ properties?: unknown } | null)[];
}

export const transformFromSirenObj = (document?: SirenDocument | null) => document?.properties;

/** For a resource of which every field can be missing. */
export const transformFromSirenFields = (document?: SirenDocument | null) => document?.properties ?? {};

/** A member that holds nothing costs only itself. */
export const transformFromSirenArray = (document?: SirenDocument | null) =>
  document?.entities
    ?.map((entity) => entity?.properties)
    .filter((properties) => properties !== undefined && properties !== null) ?? [];
