import type { Session } from '../../ground/session';

/** The articles on the home tab. Its data comes later. */
export class ArticleManager {
  readonly session: Session;

  constructor({ session }: { session: Session }) {
    this.session = session;
  }
}
