import { type RequestError, USUAL_RETRIES } from '../../../ground/requests';
import type { Session } from '../../../ground/session';

/** All that an account has takes time to delete. Asked again meanwhile, the server would no longer know who asks. */
const DELETION_MS = 60_000;

/**
 * Deletes the account on the server. When the answer gets lost, the next try learns that nobody knows the account any more.
 * The first one cannot: a 401 says then that the token is too old, and nothing was deleted.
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
        config: { timeoutMillis: DELETION_MS, retries: 0 },
      });
      return;
    } catch (error) {
      const { status } = error as RequestError;
      if (status === 401 && isUnanswered) return;
      if (left === 0 || (status && status < 500)) throw error;
      isUnanswered ||= !status;
    }
  }
}
