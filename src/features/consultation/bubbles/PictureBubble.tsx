/*
 * Shows a picture message as a thumbnail whose longer side is 150, and opens it in full size on a
 * press. The box has its final size before the file is there, because the size comes from the
 * message and not from the file.
 */
import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { PhoneImage } from '../../../platform/views/PhoneImage';
import type { ChatMessage, MessageContent } from '../ChatMessage';
import { Bubble } from './Bubble';
import { isOwn, type BubbleProps } from './Messenger';
import { useMessageFile } from './useMessageFile';

/** Of the longer side. */
const LENGTH = 150;

interface PictureBubbleProps extends BubbleProps {
  showImages: (message: ChatMessage) => void;
}

export function PictureBubble({ message, messenger, showImages }: PictureBubbleProps) {
  const [path, load] = useMessageFile({ message, messenger });
  const size = sizeOf(message.content);

  function open() {
    void load(); // the line may be back
    showImages(message);
  }

  // Until the path is known the button is empty but keeps its size, so the messages around it do
  // not jump when the picture arrives.
  return (
    <Bubble isMine={isOwn(message, messenger)}>
      <Button accessibilityLabel="图片" style={[styles.button, size]} onPress={open}>
        {path && <PhoneImage source={{ uri: `file://${path}` }} style={size} />}
      </Button>
    </Bubble>
  );
}

/**
 * Keeps the proportions: 3000 × 4000 has the scale 0.0375 and becomes 112.5 × 150. Small pictures
 * grow too, 50 × 100 to 75 × 150. A missing or zero side would make the scale useless, so it gives
 * a square.
 */
function sizeOf({ width, height }: MessageContent) {
  if (!width || !height) return { width: LENGTH, height: LENGTH };
  const scale = LENGTH / Math.max(width, height);
  return { width: width * scale, height: height * scale };
}

const styles = StyleSheet.create({ button: { minWidth: 0, minHeight: 0 } });
