import { createContext } from 'react';

import type { screenProps } from './screenProps';

/** The app navigator's screen properties, always up to date. */
export const TempContext = createContext<Partial<typeof screenProps>>({});
