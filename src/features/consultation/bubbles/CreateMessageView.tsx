/*
 * Chooses how one chat message is drawn by looking up its type in two tables. Notices stand alone
 * across the chat, while bubbles are wrapped in a MessageRow that adds avatar, time and delivery
 * state. A deleted message draws nothing, and a type found in neither table falls through to an
 * undefined Bubble and draws nothing either.
 */
import { observer } from 'mobx-react-lite';
import type { FunctionComponent } from 'react';

import { tableOf } from '../../../ground/tableOf';
import { MessageStatus, type ChatMessage } from '../ChatMessage';
import { FileBubble } from './FileBubble';
import { MemberChange } from './MemberChange';
import { MessageRow } from './MessageRow';
import type { BubbleProps } from './Messenger';
import { PictureBubble } from './PictureBubble';
import { ReportNotice } from './ReportNotice';
import { ResultCard } from './ResultCard';
import { TextBubble } from './TextBubble';

interface MessageViewProps extends BubbleProps {
  /** Opens a picture in full size. */
  showImages: (message: ChatMessage) => void;
}

/**
 * These get showImages as well, though PictureBubble alone uses it. A new kind of message with a
 * sender belongs here.
 */
const bubbles = tableOf<FunctionComponent<MessageViewProps>>({
  text: TextBubble,
  image: PictureBubble,
  file: FileBubble,
  result_data: ResultCard,
});

/**
 * Looked up first, so a type that stood in both tables would be drawn as a notice, without a
 * MessageRow.
 */
const notices = tableOf<FunctionComponent<BubbleProps>>({
  member_change: MemberChange,
  family_share_result_data: ReportNotice,
});

/** One message of a chat. Of a kind that this app does not know yet, nothing shows. */
export const CreateMessageView = observer(function CreateMessageView(props: MessageViewProps) {
  const { type, status } = props.message;
  if (status === MessageStatus.deleted) return null;
  const Notice = notices[type];
  if (Notice) return <Notice {...props} />;
  const Bubble = bubbles[type];
  return (
    Bubble && (
      <MessageRow {...props}>
        <Bubble {...props} />
      </MessageRow>
    )
  );
});
