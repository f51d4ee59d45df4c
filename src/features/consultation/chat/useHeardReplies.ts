/*
 * Announces new messages from others, oldest first, each at most once while the chat stays
 * mounted.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import { clock } from '../../../ground/clock';
import { announce } from '../../../platform/announce';
import { isOwn, type Messenger } from '../bubbles/Messenger';
import { timeOf, type ChatMessage } from '../ChatMessage';

/** Lets a screen reader say once what others write while the chat is open. */
export function useHeardReplies(messages: readonly ChatMessage[], messenger: Messenger) {
  const navigation = useNavigation();
  // Divided by 1000 because message times are in seconds. Whatever was written before the chat
  // opened stays unspoken.
  const [openedAt] = useState(() => clock.now() / 1000);
  const heard = useRef(new Set<string>());
  useEffect(() => {
    const isNew = (message: ChatMessage) =>
      timeOf(message) > openedAt && !isOwn(message, messenger) && !heard.current.has(message.id);
    for (const { id, content } of messages.filter(isNew).reverse()) {
      // Marked even when another screen is in front, so that it is not read out late after the
      // person returns.
      heard.current.add(id);
      if (navigation.isFocused()) announce(content.text ?? '新消息');
    }
  }, [navigation, openedAt, messages, messenger]);
}
