import type { AppPushManager } from '../pushes/AppPushManager';
import type { Preferences } from '../storage';

/** The record of the person's consent. It is not asked for yet. */
export class AgreementsManager {
  /** Null until it is known whether the person has agreed to the current version. */
  readonly agreed: boolean | null = null;

  constructor(
    readonly preferences: Preferences,
    readonly appPushManager: AppPushManager,
  ) {}
}
