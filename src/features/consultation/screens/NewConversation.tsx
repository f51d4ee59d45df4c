/*
 * Opens the conversation that the route names, or the one with the experts when it names none.
 * While the manager does not have it, a placeholder waits for it and later offers another try.
 * Once it is found, the chat takes over: it sets the header, initialises the conversation and
 * clears its unread count. If a conversation that was open here vanishes, the screen closes,
 * except for the experts' one, which goes back to waiting.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useLayoutEffect, useRef, useState } from 'react';

import { LoadGuard } from '../../../common/components/placeholders/LoadGuard';
import { withAppContext, type FromAppContext } from '../../../common/context/withAppContext';
import { anyId } from '../../../ground/readers';
import { closeScreen } from '../../../navigation/closeScreen';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import type { Navigation, ScreenProps } from '../../../navigation/routeTypes';
import { Chat } from '../chat/Chat';
import { useSilentPushes } from '../chat/useSilentPushes';
import type { Conversation } from '../Conversation';
import type { ConversationManager } from '../ConversationManager';

/** The list of conversations comes soon after the start. After this long something is wrong. */
const PATIENCE_MS = 10_000;

type Stores = 'conversationManager' | 'appPushManager';

export default withAppContext<Stores>(['conversationManager', 'appPushManager'])(function NewConversation({
  conversationManager,
  appPushManager,
  navigation,
  route,
}: FromAppContext<Stores> & ScreenProps<'NewConversation'>) {
  useSilentPushes(appPushManager, conversationManager.session.uid);
  const { consultId } = conversationManager;
  const convId = anyId(route.params?.convId) || consultId;
  const conversation = conversationManager.find(convId);
  // The id that was last really open here. Suppose a link leads from a to b, and b has not
  // arrived: this still holds a, so b is waited for. Had b been open and then gone, the ids would
  // match and the screen would close. A ref will do, since a change of it needs no new drawing.
  const openedId = useRef<string>(null);
  useEffect(() => {
    if (conversation) openedId.current = convId;
    // Somebody has been taken out of the family. One that was never there may still come, as the experts' comes back.
    else if (openedId.current === convId && convId !== consultId) closeScreen(navigation, route.key);
  }, [conversation, convId, consultId, navigation, route.key]);
  // A link can open the screen once more, for another conversation.
  if (!conversation) return <ConversationToCome key={convId} conversationManager={conversationManager} />;
  return <OpenConversation key={convId} conversation={conversation} navigation={navigation} />;
});

function ConversationToCome({ conversationManager }: { conversationManager: ConversationManager }) {
  const [isLate, setIsLate] = useState(false);
  // Runs again when a retry sets `isLate` back to false, which gives each try its full ten
  // seconds. The cleanup stops the timer if the conversation comes first.
  useEffect(() => {
    if (isLate) return undefined;
    const timer = setTimeout(() => setIsLate(true), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isLate]);

  // Nothing waits for the request here. Success shows when the manager has the conversation and
  // this placeholder gives way; if that does not happen, the timer reports failure again.
  function retry() {
    setIsLate(false);
    void conversationManager.createCommonConsultConversation();
  }
  return <LoadGuard state={isLate ? 'failed' : 'loading'} onRetry={retry} />;
}

interface OpenConversationProps {
  conversation: Conversation;
  navigation: Navigation;
}

const OpenConversation = observer(function OpenConversation({ conversation, navigation }: OpenConversationProps) {
  const { title, convDetails } = conversation;

  // The button needs members to show, so it is missing without them. The cleanup restores the
  // default header; otherwise the name and the button of this conversation would stay above the
  // placeholder or above another conversation.
  useLayoutEffect(() => {
    const headerRight = convDetails?.users?.length
      ? () => (
          <NavigationIconButton
            right
            icon="HORIZONTAL_MORE"
            accessibilityLabel="群详情"
            onPress={() => navigation.navigate('ConvDetail', { details: convDetails })}
          />
        )
      : undefined;
    navigation.setOptions({ title: title || '咨询专家', headerRight });
    return () => navigation.setOptions({ title: '咨询专家', headerRight: undefined });
  }, [navigation, title, convDetails]);

  // Unread messages are cleared after `init` and once more on leaving, which covers those that
  // came in while the chat was open. If the person leaves during `init`, `isGone` stops the first
  // clearing and `isOpen` is still false, so neither takes place and the messages stay unread.
  useEffect(() => {
    let isOpen = false;
    let isGone = false;
    void conversation.init().then(() => {
      if (isGone) return;
      isOpen = true;
      conversation._clearUnread();
    });
    return () => {
      isGone = true;
      if (isOpen) conversation._clearUnread();
    };
  }, [conversation]);

  // The conversation itself travels in the parameters, not its id, because the next screen tests
  // it with `instanceof Conversation`.
  return (
    <Chat
      messenger={conversation}
      messages={conversation.messages}
      onResults={() => navigation.navigate('NewUrinalysisSending', { messenger: conversation })}
    />
  );
});
