import type { Session } from '../../ground/session';

/** The guides to the app and its devices. Its data comes later. */
export class UserGuideManager {
  constructor(readonly session: Session) {}
}
