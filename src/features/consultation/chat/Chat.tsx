import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useRef, useState } from 'react';
import { KeyboardAvoidingView, StyleSheet, View } from 'react-native';

import { PictureViewer } from '../../../common/components/pictures/PictureViewer';
import { TalkList, type TalkListRef } from '../../../common/components/talk/TalkList';
import { HEADER_HEIGHT } from '../../../navigation/headerHeight';
import type { Navigation } from '../../../navigation/routeTypes';
import { phone } from '../../../platform/phone';
import { CreateMessageView } from '../bubbles/CreateMessageView';
import { MessageStatus, type ChatMessage } from '../ChatMessage';
import type { Conversation } from '../Conversation';
import { InputPanel } from './InputPanel';
import { MenuDrawer } from './MenuDrawer';
import { OlderPage } from './OlderPage';
import { sendPicture } from './sendPicture';

export const Chat = observer(function Chat({ conversation }: { conversation: Conversation }) {
  const navigation = useNavigation<Navigation>();
  const list = useRef<TalkListRef>(null);
  const [isMenuOpen, setIsMenuOpen] = useState(false);
  const [pictures, setPictures] = useState<string[]>([]);
  const closeMenu = () => setIsMenuOpen(false);

  function pick(way: Parameters<typeof sendPicture>[1]) {
    if (!isMenuOpen) return; // the second of two quick taps
    closeMenu();
    void sendPicture(conversation, way);
  }

  async function showImages(message: ChatMessage) {
    const path = await conversation._fileCache.getCachedFileOf(message);
    if (path && navigation.isFocused()) setPictures([`file://${path}`]);
  }

  const entries = [
    { title: '图片', icon: 'IMAGE', onPress: () => pick('choosePhotos') },
    { title: '拍摄', icon: 'CAMERA', onPress: () => pick('takePhoto') },
    { title: '历史检测', icon: 'CLOCK', onPress: () => navigation.navigate('NewUrinalysisSending', { messenger: conversation }) },
  ] as const;

  return (
    <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={HEADER_HEIGHT} style={styles.chat}>
      <MenuDrawer isOpen={isMenuOpen} entries={entries}>
        <View
          style={styles.talk}
          // Sees every touch, and leaves it to what lies below.
          onStartShouldSetResponderCapture={() => {
            closeMenu();
            return false;
          }}
        >
          <TalkList
            ref={list}
            items={conversation.messages.filter(({ status }) => status !== MessageStatus.deleted).reverse()}
            keyOf={({ id }) => id}
            renderItem={(message) => (
              <CreateMessageView message={message} messenger={conversation} showImages={(shown) => void showImages(shown)} />
            )}
            top={<OlderPage page={conversation.olderPage} onRetry={() => void conversation.displayPrevMessages()} />}
            onOldestNear={() => void conversation.displayPrevMessages()}
            onScrollBack={() => {
              phone.keyboard.dismiss();
              closeMenu();
            }}
          />
        </View>
        <InputPanel
          draft={conversation.draft}
          onDraft={(text) => (conversation.draft = text)}
          onSend={(text) => void conversation.send({ type: 'text', content: { text } })}
          onFocus={() => {
            closeMenu();
            list.current?.scrollToEnd();
          }}
          onMore={() => {
            setIsMenuOpen(true);
            list.current?.scrollToEnd();
          }}
        />
      </MenuDrawer>
      <PictureViewer pictures={pictures} onClose={() => setPictures([])} />
    </KeyboardAvoidingView>
  );
});

const styles = StyleSheet.create({ chat: { flex: 1, backgroundColor: '#EDEFF2' }, talk: { flex: 1 } });
