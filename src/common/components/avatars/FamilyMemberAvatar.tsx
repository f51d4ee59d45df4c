import { Image } from 'react-native';

import { recordOf, text } from '../../../ground/readers';
import type { Session } from '../../../ground/session';
import { useLoadable } from '../../context/useLoadable';
import { AvatarFrame, type AvatarLook } from './AvatarFrame';
import { defaultUserAvatar } from './defaultAvatars';

interface FamilyMemberAvatarProps extends AvatarLook {
  userInfo: { uid: string };
  session: Session;
}

const readAvatar = recordOf({}, { url: text, gender: text });

/** The picture of somebody else. It stays that of the person it was first shown for: give each person a `key`. */
export function FamilyMemberAvatar({ userInfo, session, ...look }: FamilyMemberAvatarProps) {
  const avatar = useLoadable(async () => readAvatar(await session.requestHealthCenterApi(`/users/${userInfo.uid}/avatar`)));
  const { url, gender } = avatar.value ?? {};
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
