import { makeObservable, observableRef } from 'mobx';

import type { AppSpace } from '../../app/AppSpace';
import type { UserSpace } from '../../app/UserSpace';
import { assert } from '../../ground/async';

/** What is no store of the account, or has another name here than there. */
const ownNames = {
  appSpace: (appSpace: AppSpace) => appSpace,
  appPushManager: ({ appPushManager }: AppSpace) => appPushManager,
  userSpace: ({ userSpace }: AppSpace) => userSpace,
  userProfile: ({ userSpace }: AppSpace) => userSpace?.profile,
  userHealthInfo: ({ userSpace }: AppSpace) => userSpace?.healthInfo,
};
type OwnNames = typeof ownNames;

type NoStore = string | null | ((...args: never[]) => unknown);

/** All other stores have the name that their `UserSpace` gives them. */
type Stores = {
  [Name in Exclude<keyof UserSpace, 'profile' | 'healthInfo'> as UserSpace[Name] extends NoStore ? never : Name]: UserSpace[Name];
};

/** What each key gives while an account is signed in, which is when nearly all screens show. */
export type ContextValues = { [Name in keyof OwnNames]: NonNullable<ReturnType<OwnNames[Name]>> } & Stores;

export type ContextKey = keyof ContextValues;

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

  context<Key extends ContextKey>(keys: readonly Key[]) {
    return Object.fromEntries(keys.map((key) => [key, this.resolve(key)])) as Partial<Pick<ContextValues, Key>>;
  }

  private resolve(key: ContextKey) {
    if (!this._appSpace) return null;
    if (key in ownNames) return ownNames[key as keyof OwnNames](this._appSpace);
    const { userSpace } = this._appSpace;
    assert(!userSpace || key in userSpace, `Invalid contextual key '${key}'`);
    return userSpace?.[key as keyof Stores];
  }
}
