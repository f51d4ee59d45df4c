/** The system asks for the root component, whichever of the two it is, by this name. */
export const appInfo = { name: 'kyv_app', displayName: 'kyv_app' } as const;
