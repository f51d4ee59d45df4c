import { clock } from '../../ground/clock';
import { phone } from '../../platform/phone';
import { MessageStatus, type ChatMessage } from './ChatMessage';
import type { MessageFileCache } from './MessageFileCache';

/** What people have written, before it is a message. */
export type Draft = Pick<ChatMessage, 'type' | 'content'>;

/** A chat as the ways to send see it. */
interface Chat {
  readonly _convid: string;
  readonly _fileCache: MessageFileCache;
  find(id: string): ChatMessage | undefined;
  update(id: string, fields: Partial<ChatMessage>): unknown;
  send(draft: Draft): Promise<unknown>;
  /** Hands it to the server. */
  post(body: object): Promise<unknown>;
  /** Asks the server for what this phone has missed. */
  catchUp(): Promise<unknown>;
}

export const messageOf = (from: string, { type, content }: Draft): ChatMessage => ({
  id: phone.ids.timeBased(),
  type,
  content,
  from,
  create_time: clock.now() / 1000,
  status: MessageStatus.sending,
});

/** Sends a message that shows already, and tells whether it has arrived. */
export async function deliver(chat: Chat, message: ChatMessage) {
  try {
    await post(chat, message);
    await chat.update(message.id, { status: MessageStatus.sent });
    return true;
  } catch (error) {
    console.warn('Failed to send a message', error);
    // Only the answer may have got lost, and the message have come back since.
    if (chat.find(message.id)?.server_timestamp) return true;
    await chat.update(message.id, { status: MessageStatus.sendFailed });
    return false;
  }
}

async function post(chat: Chat, message: ChatMessage) {
  const { id, type, from, create_time } = message;
  if (type === 'image' || type === 'file') {
    const file_id = await chat._fileCache.upload(message);
    message = { ...message, content: { ...message.content, file_id } };
    await chat.update(id, { content: message.content });
  }
  const { uri: _local, ...content } = message.content;
  await chat.post({ id, type, content, convid: chat._convid, from, create_time });
}

/** Sends a message anew that has failed. */
export async function resend(chat: Chat, { id, type, content }: ChatMessage) {
  if (chat.find(id)?.status !== MessageStatus.sendFailed) return;
  await chat.update(id, { status: MessageStatus.sending });
  try {
    await chat.catchUp(); // it may have arrived, with only its answer lost
  } catch (error) {
    console.warn('Cannot look whether the message has arrived', error);
    await chat.update(id, { status: MessageStatus.sendFailed });
    return;
  }
  if (chat.find(id)?.status !== MessageStatus.sending) return;
  await chat.update(id, { status: MessageStatus.deleted });
  await chat.send({ type, content });
}
