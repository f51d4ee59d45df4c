/*
 * Puts a whole chat on the screen: the list of messages, the text field or a notice in its place,
 * the menu for pictures and results, and the viewer for full-size pictures. Messages come in as
 * props and everything sent goes out through the messenger, so the only state held here is whether
 * the menu is open and which picture is shown. The menu gives way to a touch on the talk, to
 * scrolling back and to typing.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { PictureViewer } from '../../../common/components/pictures/PictureViewer';
import { TalkList, type TalkListRef } from '../../../common/components/talk/TalkList';
import type { Loadable } from '../../../ground/Loadable';
import type { Navigation } from '../../../navigation/routeTypes';
import { phone } from '../../../platform/phone';
import { CreateMessageView } from '../bubbles/CreateMessageView';
import type { Messenger } from '../bubbles/Messenger';
import { MessageStatus, type ChatMessage } from '../ChatMessage';
import type { Draft } from '../delivery';
import { InputPanel } from '../shared/InputPanel';
import { MenuDrawer } from './MenuDrawer';
import { OlderPage } from './OlderPage';
import { sendPicture } from './sendPicture';
import { useHeardReplies } from './useHeardReplies';

interface ChatProps {
  messenger: Messenger & {
    /** What stands in the text field. It waits there for the person to come back. */
    draft: string;
    /** The page before the oldest message. */
    readonly olderPage: Loadable<unknown>;
    displayPrevMessages(): Promise<void>;
    send(draft: Draft): Promise<unknown>;
  };
  /** Newest first. */
  messages: readonly ChatMessage[];
  /** Lets people choose results to send. */
  onResults: () => void;
  /** Stands in the place of the text field while nothing can be written. */
  notice?: ReactNode;
}

/** Draws a talk with doctors, the family or a clinic. `delivery.ts` brings its messages to the server. */
export const Chat = observer(function Chat({ messenger, messages, onResults, notice }: ChatProps) {
  const navigation = useNavigation<Navigation>();
  const list = useRef<TalkListRef>(null);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [pictures, setPictures] = useState<string[]>([]);
  const closeMenu = () => setIsMenuOpen(false);
  useHeardReplies(messages, messenger);
  // Setting state while rendering is fine here because the check of isMenuOpen ends it: the next
  // pass finds the menu closed.
  if (notice && isMenuOpen) closeMenu(); // nothing can be sent any more

  // The way is a method name of the picture picker, and its type is taken from sendPicture so that
  // the two cannot drift apart.
  function pick(way: Parameters<typeof sendPicture>[1]) {
    if (!isMenuOpen) return; // the second of two quick taps
    closeMenu();
    void sendPicture(messenger, way);
  }

  function chooseResults() {
    closeMenu();
    onResults();
  }

  async function showImages(message: ChatMessage) {
    // Asks the cache itself rather than taking a path from the bubble, which may not have one yet.
    // Without a file nothing opens, nor does it after the person has moved to another screen.
    const path = await messenger._fileCache.getCachedFileOf(message);
    if (path && navigation.isFocused()) setPictures([`file://${path}`]);
  }

  const entries = [
    { title: '图片', icon: 'IMAGE', onPress: () => pick('choosePhotos') },
    { title: '拍摄', icon: 'CAMERA', onPress: () => pick('takePhoto') },
    { title: '历史检测', icon: 'CLOCK', onPress: chooseResults },
  ] as const;

  // Messages come newest first, but the list wants the oldest on top. filter makes a new array, so
  // reverse leaves the prop as it was.
  return (
    <View style={styles.chat}>
      <MenuDrawer isOpen={isMenuOpen} entries={entries}>
        <View
          style={styles.talk}
          // Sees every touch, and leaves it to what lies below.
          onStartShouldSetResponderCapture={() => {
            // The menu entries are drawn by MenuDrawer outside this view, so pressing one of them
            // does not close the menu before pick can run.
            closeMenu();
            // True would take the touch away from the list and the bubbles, and neither scrolling
            // nor pressing would work.
            return false;
          }}
        >
          <TalkList
            ref={list}
            items={messages.filter(({ status }) => status !== MessageStatus.deleted).reverse()}
            keyOf={({ id }) => id}
            renderItem={(message) => (
              <CreateMessageView message={message} messenger={messenger} showImages={(shown) => void showImages(shown)} />
            )}
            top={<OlderPage page={messenger.olderPage} onRetry={() => void messenger.displayPrevMessages()} />}
            onOldestNear={() => void messenger.displayPrevMessages()}
            onScrollBack={() => {
              // Reading older messages needs the room that keyboard and menu take up.
              phone.keyboard.dismiss();
              closeMenu();
            }}
          />
        </View>
        {notice || (
          <InputPanel
            draft={messenger.draft}
            onDraft={(text) => (messenger.draft = text)}
            onSend={(text) => void messenger.send({ type: 'text', content: { text } })}
            onFocus={() => {
              // Keyboard and menu would otherwise both take room at the bottom.
              closeMenu();
              // The field's move upwards leaves less room for the talk, so the newest message is
              // brought back into view.
              list.current?.scrollToEnd();
            }}
            onMore={() => {
              // The notice replaces the whole InputPanel, so the menu cannot be opened from here
              // while nothing may be written.
              setIsMenuOpen(true);
              list.current?.scrollToEnd();
            }}
          />
        )}
      </MenuDrawer>
      <PictureViewer pictures={pictures} onClose={() => setPictures([])} />
    </View>
  );
});

const styles = StyleSheet.create({ chat: { flex: 1, backgroundColor: '#EDEFF2' }, talk: { flex: 1 } });
