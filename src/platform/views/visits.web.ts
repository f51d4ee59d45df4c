let hasVisited = false;

export const noteVisit = () => void (hasVisited = true);

/** Frames without credentials share what they know until the app itself loads anew. */
export function forgetVisits() {
  if (hasVisited) location.reload();
}
