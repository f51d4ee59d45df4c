import { observer } from 'mobx-react-lite';
import { useMemo, useState, type FunctionComponent } from 'react';

import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { clock } from '../../../ground/clock';
import type { ScreenProps } from '../../../navigation/routeTypes';
import type { ActionWithTerm } from '../actionsOn';
import { anyActionTerm } from '../ActionTerm';
import { readAction } from '../calendarDays';
import { VisitedAction } from '../VisitedAction';

type ActionRoute =
  | 'CalendarActionDetailScreen'
  | 'CalendarShortScienceScreen'
  | 'TimeProcessActionScreen'
  | 'CalendarPersistentScreen'
  | 'EditActionScreen';

type GuardProps = ScreenProps<ActionRoute> & FromAppContext<'calendarActions'>;

export interface ActionScreenProps extends GuardProps, ActionWithTerm, Pick<VisitedAction, 'isKnown'> {
  /** Where `action` and `isKnown` come from, which the screen gets anew when they change, and at midnight. */
  visited: VisitedAction;
  today: string;
}

/**
 * A screen on which people do one action, which it gets as it stands now. A page of the server or a link can open it, too, and
 * leave anything out. It gives `ActionFrame` its buttons, and makes its changes through `useActionVisit`.
 */
export function actionScreen(Screen: FunctionComponent<ActionScreenProps>) {
  const Visit = observer(function Visit(props: GuardProps & ActionWithTerm) {
    const [visited] = useState(() => new VisitedAction(props.calendarActions, props.action));
    return <Screen {...props} visited={visited} action={visited.action} isKnown={visited.isKnown} today={clock.today} />;
  });

  return withAppContext(['calendarActions'])(function ActionGuard(props: GuardProps) {
    const { action, actionTerm } = props.route.params ?? {};
    const opened = useMemo(() => readOpened(action, actionTerm), [action, actionTerm]);
    if (!opened) return <NothingToShow dark={props.route.name === 'EditActionScreen'} />;
    // An open screen can be asked for another action.
    const { type, id, date, state } = opened.action;
    return <Visit key={[type, id, date, state].join()} {...props} {...opened} />;
  });
}

function readOpened(action: unknown, actionTerm: unknown): ActionWithTerm | undefined {
  const term = anyActionTerm(actionTerm);
  const read = readAction(action);
  return read && term && { action: { target: term.default_target, ...read }, term };
}
