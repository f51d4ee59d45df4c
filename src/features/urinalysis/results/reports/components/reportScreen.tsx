import type { FunctionComponent } from 'react';

import { withAppContext, type FromAppContext } from '../../../../../common/context/withAppContext';
import type { ArrivedParams, RouteName, ScreenProps } from '../../../../../navigation/routeTypes';

const stores = [
  'appSpace',
  'session',
  'userProfile',
  'healthDataManager',
  'headLineManager',
  'basicTestEvaluationManager',
] as const;

type Stores = FromAppContext<(typeof stores)[number]>;

/** A screen for what one of its parameters names. Whoever opens something else there gets a fresh one. */
export const reportScreen =
  <Name extends RouteName>(parameter: keyof ArrivedParams<Name>) =>
  (component: FunctionComponent<Stores & ScreenProps<Name>>) => {
    const Screen = withAppContext(stores)(component) as FunctionComponent<ScreenProps<Name>>;
    return (props: ScreenProps<Name>) => <Screen key={String(props.route.params?.[parameter])} {...props} />;
  };
