import { anyId, listOf, number, recordOf, text, unixTime, type Read, type Reader } from '../../ground/readers';

export const MessageStatus = {
  sending: 'sending',
  sent: 'sent',
  sendFailed: 'sendFailed',
  /** It was sent anew, and shows no more. */
  deleted: 'deleted',
} as const;

export type MessageStatus = (typeof MessageStatus)[keyof typeof MessageStatus];

/** For fields that only this phone sets: whatever a server says there counts for nothing. */
const own =
  <Value>(): Reader<Value> =>
  () =>
    undefined;

const pixels: Reader<number> = (value) => (Number(number(value)) > 0 ? (value as number) : undefined);

const readContent = recordOf(
  {},
  {
    text,
    width: pixels,
    height: pixels,
    file_name: text,
    /** What the server calls the file. */
    file_id: anyId,
    /** Where the picture was picked, as `wrap` of the file cache has it. */
    uri: own<string>(),
    /** Of a result or a report. */
    id: anyId,
    /** "join" or "leave". */
    type: text,
    uids: listOf(anyId),
  },
);

export type MessageContent = Read<typeof readContent>;

export const readMessage = recordOf(
  { id: anyId, type: text, content: (value): MessageContent => readContent(value) ?? {} },
  {
    from: anyId,
    /** When it was written, and when it reached the server. */
    create_time: unixTime,
    server_timestamp: unixTime,
    account_type: text,
    status: own<MessageStatus>(),
  },
);

/** One message of a chat. Each change replaces it. */
export type ChatMessage = Read<typeof readMessage>;

export const readMessages = listOf(readMessage);

/** In Unix seconds. */
export const timeOf = ({ server_timestamp, create_time }: ChatMessage) => server_timestamp ?? create_time ?? 0;
