/*
 * Writes a message's time as short as its day allows, and as an empty text when it has none.
 */
import dayjs from 'dayjs';

import { clock } from '../../../ground/clock';
import { timeOf, type ChatMessage } from '../ChatMessage';

/** "08:05", "昨天 08:05", "02-10 08:05". Who observes it hears of midnight. */
export function messageTime(message: ChatMessage) {
  const seconds = timeOf(message);
  if (!seconds) return '';
  const time = dayjs.unix(seconds);
  // Counts calendar days, not 24 hours: 23:50 seen at 00:10 is already yesterday.
  const days = dayjs(clock.today).diff(time.startOf('day'), 'day');
  // 0 and 1 pick an entry; any other number, even a negative one, falls back to the date.
  return time.format(['HH:mm', '昨天 HH:mm'][days] ?? 'MM-DD HH:mm');
}
