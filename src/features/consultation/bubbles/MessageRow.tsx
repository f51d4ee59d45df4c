/*
 * Lays out one message: the avatar of another sender on the left, then the delivery sign, then
 * name and time above the bubble, and the person's own avatar on the right. isOwn decides the
 * side, so a doctor who writes under the person's uid still stands on the left. The bubble itself
 * comes in as children from CreateMessageView, and resending goes through the messenger.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Avatar } from '../../../common/components/avatars/Avatar';
import { Button } from '../../../common/components/controls/Button';
import { Icon } from '../../../common/components/icons/Icon';
import { Footnote1TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import type { Navigation } from '../../../navigation/routeTypes';
import { MessageStatus } from '../ChatMessage';
import { messageTime } from './messageTime';
import { isOwn, type BubbleProps } from './Messenger';
import { SenderAvatar } from './SenderAvatar';

const AVATAR_SIZE = 36;

interface MessageRowProps extends BubbleProps {
  children: ReactNode;
}

/** A bubble with who said it, when, and whether it has arrived. The person's own ones stand on the right. */
export const MessageRow = observer(function MessageRow({ message, messenger, children }: MessageRowProps) {
  const isMine = isOwn(message, messenger);
  // Own messages show no name. For others a missing sender or an unknown uid gives undefined, and
  // the line then holds the time alone.
  const name = isMine ? undefined : messenger.memberNames[message.from ?? ''];
  // The delivery sign comes before the column, so for an own message, pushed to the right edge, it
  // stands to the left of the bubble.
  return (
    <View style={[styles.row, isMine && styles.ownRow]}>
      {!isMine && <SenderAvatar message={message} messenger={messenger} size={AVATAR_SIZE} />}
      <Delivery message={message} messenger={messenger} />
      <View style={[styles.column, isMine && styles.ownColumn]}>
        <View style={styles.line}>
          {name && (
            <Footnote1TextV2 color="gray70" numberOfLines={1} style={styles.name}>
              {name}
            </Footnote1TextV2>
          )}
          <Footnote1TextV2 color="gray50">{messageTime(message)}</Footnote1TextV2>
        </View>
        {children}
      </View>
      {isMine && <OwnAvatar />}
    </View>
  );
});

/**
 * Spins while the message is being sent, offers to resend after a failure, and takes no room
 * otherwise. It is no observer itself: CreateMessageView reads the status and hands over new
 * children whenever it renders, so MessageRow renders again and this with it.
 */
function Delivery({ message, messenger }: BubbleProps) {
  const { colors } = useTheme();
  const { status } = message;
  if (status === MessageStatus.sending) return <ActivityIndicator color={colors.gray35} style={styles.delivery} />;
  if (status !== MessageStatus.sendFailed) return null;
  return (
    <Button
      accessibilityLabel="发送失败，点击重新发送"
      hitSlop={8}
      style={styles.delivery}
      onPress={() => void messenger.resend(message)}
    >
      <Icon icon="SIGH_MARK" size={22} color="alert" />
    </Button>
  );
}

/**
 * Takes the profile from the app context instead of the messenger, so it needs no entry in
 * memberAvatars.
 */
const OwnAvatar = withAppContext(['userProfile'])(function OwnAvatar({ userProfile }: FromAppContext<'userProfile'>) {
  const navigation = useNavigation<Navigation>();
  return <Avatar profile={userProfile} size={AVATAR_SIZE} namePlaceholder onPress={() => navigation.navigate('UserProfile')} />;
});

/**
 * The column and the name may shrink, so a long name is cut to one line instead of pushing the
 * time out. The line's maxWidth equals BUBBLE_WIDTH, which keeps name and time within the width of
 * a full bubble; change both together.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 8, paddingHorizontal: 16, paddingVertical: 10 },
  ownRow: { justifyContent: 'flex-end' },
  delivery: { alignSelf: 'flex-end', width: 30, height: 40 },
  // What is left beside the avatars of a narrow phone.
  column: { flexShrink: 1, alignItems: 'flex-start', gap: 4 },
  ownColumn: { alignItems: 'flex-end' },
  line: { flexDirection: 'row', maxWidth: 246, gap: 8 },
  name: { flexShrink: 1 },
});
