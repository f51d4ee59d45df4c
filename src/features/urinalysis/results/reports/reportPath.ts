/** Ids come from links, too: none may lead to another resource. */
export const reportPath = (uid: string, ...below: string[]) =>
  ['/users', ...[uid, 'reports', ...below].map(encodeURIComponent)].join('/');
