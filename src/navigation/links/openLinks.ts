import type { NavigationProp, ParamListBase } from '@react-navigation/native';
import { reaction, runInAction } from 'mobx';

import type { AppSpace } from '../../app/AppSpace';
import type { UserSpace } from '../../app/UserSpace';
import { sleep } from '../../ground/async';
import { dismissOverlaysOfScreens } from '../../platform/overlays';
import { acceptsLink } from '../RouteRegistry';
import { swithAccount } from '../swithAccount';
import { parseOpenLink } from './parseOpenLink';

const SETTLE_MS = 500;

type Navigation = Pick<NavigationProp<ParamListBase>, 'navigate'>;

/** Takes every link that reaches the app. Returns the function that ends it. */
export const followAppLinks = (appSpace: AppSpace) =>
  followLinks(
    () => appSpace,
    (link) => void _handleAppOpenLink(link, appSpace),
  );

/** Opens the account's links while it is the current one. Several screens may do this at once; each link opens once. */
export const followUserLinks = (appSpace: AppSpace, uid: string, navigation: Navigation) =>
  followLinks(
    () => (appSpace.userSpace?.uid === uid ? appSpace.userSpace : null),
    (link, userSpace) => void _handleUserOpenLink(link, { appSpace, userSpace, navigation }),
  );

const followLinks = <Space extends { openLink: string | null }>(
  currentSpace: () => Space | null,
  open: (link: string, space: Space) => void,
) =>
  reaction(
    () => currentSpace()?.openLink,
    (link) => {
      const space = currentSpace();
      if (!link || !space) return;
      space.openLink = null;
      open(link, space);
    },
    { fireImmediately: true },
  );

/** Hands the link to the account that it is for. After a refusal it waits there until that account is shown. */
export async function _handleAppOpenLink(link: string, appSpace: AppSpace) {
  const parsed = parseOpenLink(link);
  if (!parsed) return;
  const uid = parsed.parameters.spec_uid;
  const target = uid === undefined ? appSpace.userSpace : appSpace.userSpaces.find((userSpace) => userSpace.uid === uid);
  if (!target) return;

  if (target !== appSpace.userSpace) {
    await sleep(SETTLE_MS);
    await swithAccount(appSpace, target.profile);
  }
  runInAction(() => (target.openLink = link));
}

export async function _handleUserOpenLink(
  link: string,
  { appSpace, userSpace, navigation }: { appSpace: AppSpace; userSpace: UserSpace; navigation: Navigation },
) {
  const { path, parameters = {} } = parseOpenLink(link) ?? {};
  if (path !== '/navigation') return;
  await sleep(SETTLE_MS);
  // The account's screens have gone meanwhile. It waits for the next ones.
  if (userSpace !== appSpace.userSpace) return runInAction(() => void (userSpace.openLink = link));
  const { route, route_params } = parameters;
  const params = parseParams(route_params);
  if (!route || !params || !acceptsLink(appSpace.routes.routes, route, params)) return;
  navigation.navigate(route, params);
  // Also the screen in front can now be about something else than its question.
  dismissOverlaysOfScreens();
}

/** A navigator inside the screen would take it for its own, and fail with it for as long as the screen is open. */
const isNavigatorState = (name: string, value: unknown) => name === 'state' && Array.isArray(Object(value).routes);

/** None are an empty record; text that holds no record gives nothing. */
function parseParams(json = '{}'): Record<string, unknown> | undefined {
  try {
    const params: unknown = JSON.parse(json, (name, value) => (isNavigatorState(name, value) ? undefined : value)) ?? {};
    return params instanceof Object && !Array.isArray(params) ? { ...params } : undefined;
  } catch {
    return undefined;
  }
}
