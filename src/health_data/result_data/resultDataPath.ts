import type { Session } from '../../ground/session';

/** Ids come from links and pages, too: none may lead to another resource. Several are joined by ",". */
export const resultDataPath = ({ uid }: Session, ...ids: string[]) =>
  ['', 'users', uid, 'result_data_documents', ...ids.map((id) => id.split(',').map(encodeURIComponent).join(','))].join('/');
