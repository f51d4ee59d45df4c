import { useRef } from 'react';

import { text } from '../../../../ground/readers';
import type { Session } from '../../../../ground/session';
import type { UserProfileModel } from '../../../mine/UserProfileModel';

/** Finds out where the person's picture is. When nobody says, it is where it was before. */
export function useAvatarAddress(session: Session, profile: UserProfileModel) {
  const address = useRef(profile._profile?.avatar?.download?.url);
  return async () => {
    try {
      const answer = await session.requestHealthCenterApi<{ url?: unknown }>(`/users/${session.uid}/avatar`);
      address.current = text(answer?.url) || address.current;
    } catch (error) {
      console.warn('banner load error:', error);
    }
    return address.current;
  };
}
