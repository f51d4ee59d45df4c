import type { FunctionComponent } from 'react';

import { NothingToShow } from '../../../common/components/placeholders/NothingToShow';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { renewedBy } from '../../../navigation/renewedBy';
import type { ScreenProps } from '../../../navigation/routeTypes';
import { readActionDetail, readPlanAction, type ActionDetail, type PlanAction } from '../journeyPlans';

type JourneyActionRoute =
  'ChoiceJourneyAction' | 'ContentAction' | 'DisposableJourneyAction' | 'PersistentJourneyAction' | 'ShortScienceAction';

type Stores = 'session' | 'journeyManager' | 'calendarActions';

export interface JourneyActionProps extends ScreenProps<JourneyActionRoute>, FromAppContext<Stores> {
  detail: ActionDetail;
  /** The action on its day, if it has one. */
  action?: PlanAction;
  /** How it is carried out in its present state. */
  descriptor: NonNullable<ActionDetail['actions']>[string];
}

/** A screen on which people do one action of a journey. A link can open it without any, and anew with another one. */
export function journeyActionScreen(component: FunctionComponent<JourneyActionProps>) {
  const Screen = withAppContext(['session', 'journeyManager', 'calendarActions'])(component);

  function ActionGuard(props: ScreenProps<JourneyActionRoute>) {
    const { params } = props.route;
    const detail = readActionDetail(params?.detail);
    if (!detail) return <NothingToShow />;
    const action = readPlanAction(params?.action);
    return <Screen {...props} detail={detail} action={action} descriptor={detail.actions?.[action?.state ?? 'active'] ?? {}} />;
  }
  return renewedBy(['detail', 'action'], ActionGuard);
}
