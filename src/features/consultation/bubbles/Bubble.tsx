/*
 * Draws the coloured shape behind text, files, pictures and result cards. One upper corner is
 * square, the right one for the person's own message and the left one for others.
 */
import { StyleSheet, View, type ViewProps } from 'react-native';

import { useTheme } from '../../../common/components/theme';

interface BubbleGroundProps extends ViewProps {
  isMine: boolean;
}

/** The ground of what somebody has said. Its square corner points at them. */
export function Bubble({ isMine, style, ...props }: BubbleGroundProps) {
  const { colors } = useTheme();
  const corner = isMine ? styles.mine : styles.theirs;
  // The caller's style comes last, so it wins: TextBubble replaces the ground colour this way, and
  // ResultCard the corner.
  return <View {...props} style={[styles.bubble, corner, { backgroundColor: colors.mainGround }, style]} />;
}

export const BUBBLE_WIDTH = 246;

const styles = StyleSheet.create({
  bubble: { maxWidth: BUBBLE_WIDTH, borderRadius: 12, overflow: 'hidden' },
  mine: { borderTopRightRadius: 0 },
  theirs: { borderTopLeftRadius: 0 },
});
