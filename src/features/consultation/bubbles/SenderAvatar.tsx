/*
 * Draws the avatar beside a message of somebody else. In a family chat it is a portrait with a
 * default picture by gender, in other chats a doctor's picture. A press opens the doctor's details
 * if the sender is among the users of the conversation.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';

import { AvatarFrame } from '../../../common/components/avatars/AvatarFrame';
import { defaultUserAvatar, doctorAvatar, portrait } from '../../../common/components/avatars/defaultAvatars';
import type { Navigation } from '../../../navigation/routeTypes';
import type { BubbleProps } from './Messenger';

/** Who wrote the message. That of a doctor leads to what they do. */
export const SenderAvatar = observer(function SenderAvatar({ message, messenger, size }: BubbleProps & { size: number }) {
  const navigation = useNavigation<Navigation>();
  const { from = '' } = message;
  // Avatars may not be there yet, or lack this sender; url and gender are then undefined.
  const { url, gender } = messenger.memberAvatars?.[from] ?? {};
  const detail = messenger.convDetails?.users?.find(({ userId }) => userId === from);
  const isFamily = messenger.conv_type === 'family_conversation';

  const picture = (size: number) => (isFamily ? portrait(size, url, defaultUserAvatar(size, gender)) : doctorAvatar(size, url));
  // Without a matching user onPress is undefined, so there is no way to DoctorDetail with empty
  // details.
  return (
    <AvatarFrame size={size} picture={picture} onPress={detail && (() => navigation.navigate('DoctorDetail', { detail }))} />
  );
});
