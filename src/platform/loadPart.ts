/** Loads a part of the script when it is first needed. A phone has all of it. */
export const loadPart = <Part>(load: () => Promise<Part>) => load();
