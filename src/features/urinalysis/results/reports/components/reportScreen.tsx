import type { FunctionComponent } from 'react';

import { withAppContext, type FromAppContext } from '../../../../../common/context/withAppContext';
import type { ArrivedParams, RouteName, ScreenProps } from '../../../../../navigation/routeTypes';

type Stores = FromAppContext<'appSpace' | 'session' | 'userProfile' | 'userSpace'>;

/** A screen for what one of its parameters names. Whoever opens something else there gets a fresh one. */
export const reportScreen =
  <Name extends RouteName>(parameter: keyof ArrivedParams<Name>) =>
  (component: FunctionComponent<Stores & ScreenProps<Name>>) => {
    const Screen = withAppContext(['appSpace', 'session', 'userProfile', 'userSpace'])(component) as FunctionComponent<
      ScreenProps<Name>
    >;
    return (props: ScreenProps<Name>) => <Screen key={String(props.route.params?.[parameter])} {...props} />;
  };
