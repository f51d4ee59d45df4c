import type { Accounts } from './Accounts';
import { weightOn } from './health_data/demoWeights';

/** The number to sign in with. */
export const DEMO = '13800138000';

/** Somebody with a life to look at, for whoever opens the app for the first time. Each world adds its part. */
export const addDemoAccount = (accounts: Accounts) =>
  accounts.add({
    mobile: DEMO,
    name: '林悦',
    gender: 'F',
    birth_date: Date.UTC(1994, 4, 18) / 1000,
    height: 165,
    weight: weightOn(0),
    tags: [],
  });
