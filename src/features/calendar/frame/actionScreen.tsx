import { useMemo, type FunctionComponent } from 'react';

import { NothingToShow } from '../../../common/components/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { anyActionTerm } from '../ActionTerm';
import type { ActionWithTerm } from '../actionsOn';
import { readAction } from '../calendarDays';

type ActionRoute =
  | 'CalendarActionDetailScreen'
  | 'CalendarShortScienceScreen'
  | 'TimeProcessActionScreen'
  | 'CalendarPersistentScreen'
  | 'EditActionScreen';

export interface ActionScreenProps extends ScreenProps<ActionRoute>, ActionWithTerm, FromAppContext<'calendarActions'> {}

/** A screen on which people do one action. A page of the server or a link can open it, too, and leave anything out. */
export const actionScreen = (Screen: FunctionComponent<ActionScreenProps>) =>
  withAppContext(['calendarActions'])(function ActionGuard(props: ScreenProps<ActionRoute> & FromAppContext<'calendarActions'>) {
    const { action, actionTerm } = props.route.params ?? {};
    const opened = useMemo(() => readOpened(action, actionTerm), [action, actionTerm]);
    if (!opened) return <NothingToShow dark={props.route.name === 'EditActionScreen'} />;
    // An open screen can be asked for another action.
    return <Screen key={`${opened.action.type} ${opened.action.id}`} {...props} {...opened} />;
  });

function readOpened(action: unknown, actionTerm: unknown): ActionWithTerm | undefined {
  const term = anyActionTerm(actionTerm);
  const read = readAction(action);
  return read && term && { action: { target: term.default_target, ...read }, term };
}
