import { recordOf, text } from '../../../ground/readers';
import type { Session } from '../../../ground/session';
import { useLoadable } from '../../context/useLoadable';
import { useLaterTries } from '../hooks/useLaterTries';
import { AvatarFrame, type AvatarLook } from './AvatarFrame';
import { defaultUserAvatar, portrait } from './defaultAvatars';

interface FamilyMemberAvatarProps extends AvatarLook {
  userInfo: { uid: string };
  session: Session;
}

const readAvatar = recordOf({}, { url: text, gender: text });

/** The picture of somebody else. It stays that of the person it was first shown for: give each person a `key`. */
export function FamilyMemberAvatar({ userInfo, session, ...look }: FamilyMemberAvatarProps) {
  const avatar = useLoadable(async () => readAvatar(await session.requestHealthCenterApi(`/users/${userInfo.uid}/avatar`)));
  useLaterTries(avatar.state === 'failed', avatar.load);
  const { url, gender } = avatar.value ?? {};
  return <AvatarFrame {...look} picture={(size) => portrait(size, url, defaultUserAvatar(size, gender ?? 'M'))} />;
}
