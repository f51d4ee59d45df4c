import { createContext, useContext, useMemo, type ReactNode } from 'react';

import type { AppSpace } from '../../../app/AppSpace';
import { screenProps } from '../../context/screenProps';
import { withAppContext } from '../../context/withAppContext';
import { buildTheme } from './themes';

const ThemeContext = createContext(buildTheme({ bigText: false }));

export const useTheme = () => useContext(ThemeContext);

interface ThemeProviderProps {
  /** The device test tool has none. */
  appSpace?: AppSpace | null;
  children?: ReactNode;
}

/** Gives everything below it the theme that fits the person's settings. */
export const ThemeProvider = withAppContext(['appSpace'])(function ThemeProvider({ appSpace, children }: ThemeProviderProps) {
  const bigText = appSpace?.themeSettings?.bigText ?? false;
  const theme = useMemo(() => buildTheme({ bigText }), [bigText]);
  // Not in an effect: the headers below read it while they render.
  screenProps.theme = theme;
  return <ThemeContext value={theme}>{children}</ThemeContext>;
});
