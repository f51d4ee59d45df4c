import { makeObservable, observableRef } from 'mobx';

import type { AppSpace } from '../../app/AppSpace';
import type { UserSpace } from '../../app/UserSpace';
import { assert } from '../../ground/async';

const ofUser =
  <Value>(choose: (userSpace: UserSpace) => Value) =>
  ({ userSpace }: AppSpace) =>
    userSpace ? choose(userSpace) : undefined;

const resolvers = {
  appSpace: (appSpace: AppSpace) => appSpace,
  appPushManager: (appSpace: AppSpace) => appSpace.appPushManager,
  userSpace: ofUser((userSpace) => userSpace),
  session: ofUser((userSpace) => userSpace.session),
  messageCenter: ofUser((userSpace) => userSpace.messageCenter),
  userProfile: ofUser((userSpace) => userSpace.profile),
  userHealthInfo: ofUser((userSpace) => userSpace.healthInfo),
  deviceManager: ofUser((userSpace) => userSpace.deviceManager),
  tpDeviceManager: ofUser((userSpace) => userSpace.tpDeviceManager),
  healthDataManager: ofUser((userSpace) => userSpace.healthDataManager),
  healthTestManager: ofUser((userSpace) => userSpace.healthTestManager),
  healthServicesManager: ofUser((userSpace) => userSpace.healthServicesManager),
  conversationManager: ofUser((userSpace) => userSpace.conversationManager),
  channels: ofUser((userSpace) => userSpace.channels),
  localAdvices: ofUser((userSpace) => userSpace.localAdvices),
  remoteAdvices: ofUser((userSpace) => userSpace.remoteAdvices),
  talvenuManager: ofUser((userSpace) => userSpace.talvenuManager),
  mineHealthRecord: ofUser((userSpace) => userSpace.mineHealthRecord),
  calendarActions: ofUser((userSpace) => userSpace.calendarActions),
  basicTestEvaluationManager: ofUser((userSpace) => userSpace.basicTestEvaluationManager),
};

export type ContextKey = keyof typeof resolvers;

/** What each key gives while an account is signed in, which is when nearly all screens show. */
export type ContextValues = { [Key in ContextKey]: NonNullable<ReturnType<(typeof resolvers)[Key]>> };

/** The app space and what belongs to the current account, by name. */
export class AppContext {
  static instance: AppContext | null = null;

  static create(appSpace: AppSpace) {
    if (AppContext.instance) throw new Error('Context already created');
    return (AppContext.instance = new AppContext(appSpace));
  }

  constructor(readonly _appSpace: AppSpace | null) {
    makeObservable(this, { _appSpace: observableRef });
  }

  /** No keys means all of them. */
  context<Key extends ContextKey = ContextKey>(keys?: Key | readonly Key[] | null): Partial<Pick<ContextValues, Key>> {
    const wanted = keys === undefined || keys === null ? Object.keys(resolvers) : [keys].flat();
    return Object.fromEntries(
      wanted.map((key) => {
        assert(key in resolvers, `Invalid contextual key '${key}'`);
        return [key, this._appSpace ? resolvers[key as ContextKey]?.(this._appSpace) : null];
      }),
    ) as Partial<Pick<ContextValues, Key>>;
  }
}
