/** Looks for newer versions of the app. It does nothing yet. */
export class UpdateChecker {}
