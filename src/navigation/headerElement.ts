import type { ReactNode } from 'react';

export type HeaderElement = ReactNode | (() => ReactNode);

/** The framework takes functions only; screens give either. */
export const asFunction = (element: HeaderElement) => (typeof element === 'function' ? element : () => element);
