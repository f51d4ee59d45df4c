import type { ActionTerm } from './ActionTerm';
import type { UserAction } from './calendarDays';

interface ActionParams {
  action: UserAction;
  actionTerm: ActionTerm;
}

interface ActionScreenParams extends ActionParams {
  /** Called when the screen has gone back, if something was changed there. */
  onReload?: () => void;
}

export interface CalendarRoutes {
  CalendarActionDetailScreen: ActionScreenParams;
  CalendarShortScienceScreen: ActionScreenParams;
  TimeProcessActionScreen: ActionScreenParams;
  CalendarPersistentScreen: ActionScreenParams;
  WeekScreen: undefined;
  EditActionScreen: ActionParams & {
    /** Takes the new target, as people read it. */
    callback?: (target: number) => void;
  };
  HealthPlanScreen: undefined;
  /** `startDate` is the first day of the week that it is about. */
  UrinePlan: { startDate?: string } | undefined;
  UrinePlanSetting: undefined;
  UrinePlanQuestionaryEnter: undefined;
}

declare global {
  namespace ReactNavigation {
    interface RootParamList extends CalendarRoutes {}
  }
}
