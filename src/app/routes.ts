/**
 * Types the app's route names with their params and merges them into React Navigation's global
 * list, for its hooks.
 */
export type TabName = 'HealthTestHomeTalvenu' | 'HealthLine' | 'HealthTest' | 'Calendar' | 'Mine';

type TabRoutes = Record<`AppTab#${TabName}`, undefined>;

export interface AppRoutes extends TabRoutes {
  /** The tabs. */
  UserRoot: undefined;
  PDFViewer: { path?: string; title?: string };
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends AppRoutes {}
  }
}
