import { createContext } from 'react';

import type { AppTheme } from '../common/components/theme';
import type { TaskManager } from './TaskManager';

/** What the screens of the tool share. Its navigator fills it before any of them shows. */
export const Context = createContext({} as { readonly theme: AppTheme; readonly taskManager: TaskManager });
