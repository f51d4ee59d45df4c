import type { Preferences } from '../storage';

/** The server that a tester has chosen. The choice comes later: the app talks to the configured one. */
export class EndpointManager {
  constructor(readonly preferences: Preferences) {}
}
