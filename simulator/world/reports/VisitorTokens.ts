import { randomUUID } from 'node:crypto';
import { clock } from '../../clock';

/** Let people without an account look at a few things for a while. */
export class VisitorTokens {
  lifetimeSecs = 15 * 60;
  private readonly issued = new Map<string, { ids: readonly string[]; issuedAt: number }>();

  issue(ids: readonly string[]) {
    const token = randomUUID();
    this.issued.set(token, { ids, issuedAt: clock.now() });
    return token;
  }

  admits(token: string, ids: readonly string[]) {
    const found = this.issued.get(token);
    return Boolean(found && clock.now() - found.issuedAt < this.lifetimeSecs * 1000 && ids.every((id) => found.ids.includes(id)));
  }
}
