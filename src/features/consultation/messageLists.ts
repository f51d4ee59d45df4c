import { clock, CLOCK_DOUBT } from '../../ground/clock';
import { MessageStatus, timeOf, type ChatMessage } from './ChatMessage';

/** Missed messages that the server did not hand over are asked for again after this long. */
export const ASK_AGAIN_MS = 5000;

/** Those of the same second stay as they are. */
export const newestFirst = (one: ChatMessage, other: ChatMessage) => timeOf(other) - timeOf(one);

/** Before which the page ends that is older than these messages, in Unix seconds. The newest comes first. */
export function endOfOlderPage(messages: readonly ChatMessage[]) {
  const oldest = messages.findLast(({ server_timestamp }) => server_timestamp);
  return oldest?.server_timestamp ?? messages[0]?.create_time ?? Math.ceil(clock.now() / 1000) + CLOCK_DOUBT;
}

/**
 * Tells what is new of a list that begins with the newest. Of the others, those that this phone has sent have arrived,
 * whatever became of their answers.
 */
export function sortOut<Held extends ChatMessage>(held: readonly Held[], received: readonly ChatMessage[]) {
  const found = new Map(received.map((message) => [message.id, message]));
  const known = held.map((message) => {
    const { server_timestamp } = found.get(message.id) ?? {};
    found.delete(message.id);
    if (!server_timestamp || !message.status || message.status === MessageStatus.deleted) return message;
    return { ...message, server_timestamp, status: MessageStatus.sent };
  });
  return { known, added: [...found.values()].sort(newestFirst) };
}
