/*
 * Shows a text message that can be selected and copied. Own messages have white text on the main
 * colour, others grey text on the ground that Bubble gives.
 */
import { StyleSheet } from 'react-native';

import { Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { Bubble } from './Bubble';
import { isOwn, type BubbleProps } from './Messenger';

export function TextBubble({ message, messenger }: BubbleProps) {
  const { colors } = useTheme();
  const isMine = isOwn(message, messenger);
  // For others' messages the second style is false, which React Native ignores, so Bubble's own
  // colour stays.
  return (
    <Bubble isMine={isMine} style={[styles.bubble, isMine && { backgroundColor: colors.main }]}>
      <Title3TextV2 selectable color={isMine ? 'white' : 'gray'} style={styles.text}>
        {message.content.text}
      </Title3TextV2>
    </Bubble>
  );
}

const styles = StyleSheet.create({ bubble: { paddingHorizontal: 12, paddingVertical: 8 }, text: { fontWeight: '400' } });
