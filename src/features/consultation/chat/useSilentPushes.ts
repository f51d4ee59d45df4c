import { useEffect } from 'react';

import { clock } from '../../../ground/clock';
import { phone } from '../../../platform/phone';
import type { AppPushManager } from '../../pushes/AppPushManager';

/** While somebody looks at a chat, no notification has to tell them of its messages. */
export function useSilentPushes(appPushManager: AppPushManager, uid: string) {
  useEffect(() => {
    const keep = (silent: boolean) =>
      appPushManager.updateUserSettings(uid, { applet_ask_dct_ing: { silent, timestamp: clock.now() / 1000 } });
    keep(phone.appLife.state === 'active');
    const unfollow = phone.appLife.onStateChange((state) => keep(state === 'active'));
    return () => {
      unfollow();
      keep(false);
    };
  }, [appPushManager, uid]);
}
