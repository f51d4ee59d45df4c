type Version = readonly [major: number, minor: number, patch: number, build: number];

/** Null when the text is no version. Numbers that are left out count as 0. */
export function parseVersion(text: string): Version | null {
  const found = /^(\d+)\.(\d*)\.?(\d*)\.?(\d*)$/.exec(text);
  return found && [Number(found[1]), Number(found[2]), Number(found[3]), Number(found[4])];
}

function validVersion(text: string) {
  const version = parseVersion(text);
  if (!version) throw new Error('Invalid version.');
  return version;
}

/** Above 0 when `a` is newer. A version that is missing is older than any other. */
export function compareVersions(a?: string | null, b?: string | null) {
  if (!a || !b) return Number(Boolean(a)) - Number(Boolean(b));
  const [first, second] = [validVersion(a), validVersion(b)];
  return first.map((number, place) => number - second[place]!).find((difference) => difference !== 0) ?? 0;
}
