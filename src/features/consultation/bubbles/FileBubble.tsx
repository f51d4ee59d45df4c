/*
 * Shows a shared file as its name, its size and an icon, and opens PDF files in the viewer.
 * useMessageFile fetches the file when the bubble appears; the path it yields lets useSize read
 * the size, which stays empty until then. A press asks for the file again and moves on to the
 * viewer with the path.
 */
import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon } from '../../../common/components/icons/Icon';
import { BodyTextV2, Footnote1TextV2 } from '../../../common/components/text/typography';
import type { Navigation } from '../../../navigation/routeTypes';
import { phone } from '../../../platform/phone';
import { Bubble } from './Bubble';
import { isOwn, type BubbleProps } from './Messenger';
import { useMessageFile } from './useMessageFile';

export function FileBubble({ message, messenger }: BubbleProps) {
  const navigation = useNavigation<Navigation>();
  const [file, load] = useMessageFile({ message, messenger });
  const size = useSize(file);
  const { file_name: title = '' } = message.content;

  async function open() {
    const path = await load();
    // Loading can take a while, and the person may have left this screen by then; the viewer must
    // not open over another one.
    if (navigation.isFocused()) navigation.navigate('PDFViewer', { title, path });
  }

  // Only a name with "pdf" after its last dot can be pressed; a message without a file name has
  // the title "" and stays disabled.
  return (
    <Bubble isMine={isOwn(message, messenger)}>
      <Button style={styles.file} disabled={title.split('.').at(-1) !== 'pdf'} onPress={() => void open()}>
        <View style={styles.texts}>
          <BodyTextV2 numberOfLines={2}>{title}</BodyTextV2>
          <Footnote1TextV2 color="gray50">{size}</Footnote1TextV2>
        </View>
        <Icon icon="CHAT_FILE" size={36} color="main" />
      </Button>
    </Bubble>
  );
}

function useSize(path?: string) {
  const [size, setSize] = useState('');
  useEffect(() => {
    // No path yet means that the file has not arrived; the effect runs again once it has.
    if (!path) return;
    phone.files.sizeOf(path).then(
      (bytes) => setSize(sizeText(bytes)),
      (error: unknown) => console.warn('Cannot read how large a file is', error),
    );
  }, [path]);
  return size;
}

function sizeText(bytes: number) {
  // Must come first: below 1024 the power would be 0 and find no unit in the list, and 0 bytes
  // have no finite logarithm.
  if (bytes < 1024) return `${bytes} B`;
  // Every 10 binary digits are one unit: 1536 bytes give 10.58 / 10, so power 1 and "1.50 KB";
  // 5242880 give power 2 and "5.00 MB". The cap of 3 keeps larger files in GB.
  const power = Math.min(Math.floor(Math.log2(bytes) / 10), 3);
  return `${(bytes / 1024 ** power).toFixed(2)} ${['KB', 'MB', 'GB'][power - 1]}`;
}

const styles = StyleSheet.create({
  file: { flexDirection: 'row', gap: 12, minHeight: 64, paddingHorizontal: 12, paddingVertical: 10 },
  texts: { flexShrink: 1, minWidth: 120, gap: 4 },
});
