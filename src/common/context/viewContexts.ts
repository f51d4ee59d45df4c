import { createContext } from 'react';

import type { screenProps } from './screenProps';

/** The app navigator's screen properties, always up to date. */
export const TempContext = createContext<Partial<typeof screenProps>>({});

/** For the screens that offer a place to a file that was shared into the app. */
export const ShareReceiverContext = createContext<{ dismiss?: () => void; url?: string; fileType?: string }>({});
