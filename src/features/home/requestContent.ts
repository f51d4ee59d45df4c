import type { Params } from '../../ground/requests/request';
import type { Session } from '../../ground/session';

/** The content service looks for the token in a header of its own. */
export const requestContent = (session: Session, path: string, params: Params) =>
  session.requestCMSApi(path, { request: { params, headers: { token: session.token }, redirect: 'error' } });
