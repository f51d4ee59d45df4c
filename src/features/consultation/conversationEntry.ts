import { anyId, listOf, number, recordOf, tableFrom, text, type Read } from '../../ground/readers';
import { readMessage } from './ChatMessage';

export const readEntry = recordOf(
  { convid: anyId },
  {
    type: text,
    conv_names: recordOf({}, { user: text }),
    team_ids: listOf((id) => id),
    last_message: readMessage,
    member_names: tableFrom(text),
    member_avatars: tableFrom(recordOf({}, { url: text, gender: text })),
    members: listOf(anyId),
    unread_num: number,
  },
);

/** What the server tells of a conversation. */
export type ConversationEntry = Read<typeof readEntry>;
