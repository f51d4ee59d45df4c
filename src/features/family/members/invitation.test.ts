import { afterEach, expect, test } from 'vitest';

import { CONFIG } from '../../../ground/requests';
import { invitationOf } from './invitation';

const { api_endpoint } = CONFIG;
afterEach(() => void (CONFIG.api_endpoint = api_endpoint));

test('the card opens the released mini program only beside the production server', () => {
  const invitation = () => invitationOf({ uid: '1', name: '林 悦' });
  expect(invitation()).toMatchObject({
    miniProgramType: 2,
    path: expect.stringMatching(/\?inviter=1&inviterName=%E6%9E%97%20%E6%82%A6$/),
  });
  CONFIG.api_endpoint = CONFIG.production_endpoint;
  expect(invitation()).toMatchObject({ miniProgramType: 0 });
});
