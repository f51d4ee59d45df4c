import { observer } from 'mobx-react-lite';
import { useState } from 'react';

import type { UserProfileModel } from '../../../features/mine/UserProfileModel';
import { PhoneImage } from '../../../platform/views/PhoneImage';
import { useLaterTries } from '../hooks/useLaterTries';
import { AvatarFrame, type AvatarLook } from './AvatarFrame';
import { defaultUserAvatar } from './defaultAvatars';

interface AvatarProps extends AvatarLook {
  profile: Pick<UserProfileModel, 'avatar' | 'gender'> & Partial<Pick<UserProfileModel, 'discardAvatar' | 'loadAvatar'>>;
}

/** The picture of an account that is signed in on this phone. */
export const Avatar = observer(function Avatar({ profile, ...look }: AvatarProps) {
  const { avatar, gender } = profile;
  const path = avatar?.localPath;
  const [failedPath, setFailedPath] = useState<string>();
  useLaterTries(avatar?.status === 'failed', () => {
    setFailedPath(undefined);
    void profile.loadAvatar?.();
  });

  return (
    <AvatarFrame
      {...look}
      picture={(size) =>
        path && path !== failedPath ? (
          <PhoneImage
            source={{ uri: `file://${path}` }}
            resizeMode="cover"
            style={{ width: size, height: size }}
            onError={() => {
              setFailedPath(path);
              void profile.discardAvatar?.();
            }}
          />
        ) : (
          defaultUserAvatar(size, gender)
        )
      }
    />
  );
});
