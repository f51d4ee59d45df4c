import { useEffect, useState } from 'react';
import { Image } from 'react-native';

import type { Session } from '../../../ground/session';
import { AvatarFrame, type AvatarLook } from './AvatarFrame';
import { defaultUserAvatar } from './defaultAvatars';

interface FamilyMemberAvatarProps extends AvatarLook {
  userInfo: { uid: string };
  session: Session;
}

interface AvatarInfo {
  url?: string;
  gender?: string;
}

/** The picture of somebody else. It stays that of the person it was first shown for: give each person a `key`. */
export function FamilyMemberAvatar({ userInfo, session, ...look }: FamilyMemberAvatarProps) {
  const { url, gender } = useAvatarInfo(session, userInfo.uid);
  return (
    <AvatarFrame
      {...look}
      picture={(size) =>
        url ? (
          <Image source={{ uri: url }} resizeMode="cover" style={{ width: size, height: size }} />
        ) : (
          defaultUserAvatar(size, gender ?? 'M')
        )
      }
    />
  );
}

function useAvatarInfo(session: Session, uid: string) {
  const [avatar, setAvatar] = useState<AvatarInfo>({});
  useEffect(() => {
    session.requestHealthCenterApi<AvatarInfo>(`/users/${uid}/avatar`).then(
      (answer) => answer && setAvatar(answer),
      (error: unknown) => console.error('Failed to load avatar', error),
    );
    // eslint-disable-next-line react-hooks/exhaustive-deps -- asked once, for the person it was created with
  }, []);
  return avatar;
}
