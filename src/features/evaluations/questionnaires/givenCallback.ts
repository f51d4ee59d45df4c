import type { OnSubmit } from '../routes';

/** What a screen was given for the end of a questionnaire. A link can have brought anything. */
export const givenCallback = (onSubmit: unknown) => (typeof onSubmit === 'function' ? (onSubmit as OnSubmit) : undefined);
