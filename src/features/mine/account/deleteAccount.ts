import { isRefusal, USUAL_RETRIES, type RequestError } from '../../../ground/requests';
import type { Session } from '../../../ground/session';

/** All that an account has takes time to delete. Asked again meanwhile, the server would no longer know who asks. */
const DELETION_MS = 60_000;

/**
 * Deletes the account on the server. A refusal can mean that the code is wrong, or that an earlier try whose answer got lost
 * has done it already. Then the account itself is asked for.
 */
export function deleteAccount(session: Session, code: string) {
  const deletion = tryToDelete(session, code);
  // Other requests learn of it, too, and must not sign the account out before its owner hears how it went.
  session.deferRefusals(deletion.catch(() => {}));
  return deletion;
}

async function tryToDelete(session: Session, code: string) {
  let isUnanswered = false;
  for (let left = USUAL_RETRIES; ; left--) {
    try {
      await session.requestBaseApi(`/users/${session.uid}`, {
        request: { method: 'DELETE', body: { code } },
        config: { timeoutMillis: DELETION_MS, retries: 0, hasCode: true },
      });
      return;
    } catch (error) {
      isUnanswered ||= !(error as RequestError).status;
      if (left > 0 && !isRefusal(error)) continue;
      if (isUnanswered && !(await session.validate())) return;
      throw error;
    }
  }
}
