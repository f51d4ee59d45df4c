import type { AppSpace } from '../AppSpace';

/** Registers this phone for pushes and takes in what they bring. It does nothing yet. */
export class AppPushManager {
  constructor(readonly appSpace: AppSpace) {}

  start() {}
}
