import type { NavigationProp, ParamListBase } from '@react-navigation/native';

import { RunWithLifecycle } from '../../common/components/hooks/RunWithLifecycle';
import { withAppContext, type FromAppContext } from '../../common/context/withAppContext';
import { followAppLinks, followUserLinks } from './openLinks';

type OpenLinkProps = FromAppContext<'appSpace'> & {
  /** Takes the links that reach the app. There is one of these. */
  appRoot?: boolean;
  /** Opens the links of this account, through `navigation`. */
  forUser?: string;
  navigation?: NavigationProp<ParamListBase>;
};

/** Opens the screens that links name. It shows nothing itself. */
export const OpenLink = withAppContext(['appSpace'])(function OpenLink({
  appSpace,
  appRoot,
  forUser,
  navigation,
}: OpenLinkProps) {
  function run() {
    if (appRoot) return followAppLinks(appSpace);
    if (forUser && navigation) return followUserLinks(appSpace, forUser, navigation);
  }
  return <RunWithLifecycle run={run} />;
});
