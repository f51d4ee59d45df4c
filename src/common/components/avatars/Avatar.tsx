/*
 * Shows a profile's picture from a file on this phone, either in the circle of `AvatarFrame` or
 * bare through `OwnPicture`. `Avatar` passes the default for the profile's gender as `instead`,
 * which shows while there is no local path or after the file could not be drawn.
 */
import { observer } from 'mobx-react-lite';
import { useState, type ReactElement } from 'react';

import type { UserProfileModel } from '../../../features/mine/UserProfileModel';
import { PhoneImage } from '../../../platform/views/PhoneImage';
import { useLaterTries } from '../hooks/useLaterTries';
import { AvatarFrame, type AvatarLook } from './AvatarFrame';
import { defaultUserAvatar } from './defaultAvatars';

type Profile = Pick<UserProfileModel, 'avatar' | 'gender'> & Partial<Pick<UserProfileModel, 'discardAvatar' | 'loadAvatar'>>;

interface OwnPictureProps {
  profile: Profile;
  size: number;
  /** Shows until the picture is there. */
  instead?: ReactElement;
}

/** The picture of an account that is signed in on this phone. */
export const Avatar = observer(function Avatar({ profile, ...look }: AvatarLook & { profile: Profile }) {
  const { gender } = profile;
  return (
    <AvatarFrame
      {...look}
      picture={(size) => <OwnPicture profile={profile} size={size} instead={defaultUserAvatar(size, gender)} />}
    />
  );
});

/** The same without its circle. */
export const OwnPicture = observer(function OwnPicture({ profile, size, instead }: OwnPictureProps) {
  const { avatar } = profile;
  const path = avatar?.localPath;
  // Holds the path that failed and not a mere flag, so a picture under another path is tried at
  // once.
  const [failedPath, setFailedPath] = useState<string>();
  useLaterTries(avatar?.status === 'failed', () => {
    // Forgetting the failure lets the same path be drawn again if the load brings it back.
    setFailedPath(undefined);
    void profile.loadAvatar?.();
  });
  if (!path || path === failedPath) return instead;
  return (
    <PhoneImage
      source={{ uri: `file://${path}` }}
      resizeMode="cover"
      style={{ width: size, height: size }}
      onError={() => {
        // Falls back to `instead` even when the profile has no `discardAvatar`.
        setFailedPath(path);
        void profile.discardAvatar?.();
      }}
    />
  );
});
