/*
 * Draws a small badge with the number of questions, in the colours that belong to the
 * questionnaire's id.
 */
import { StyleSheet, View } from 'react-native';

import { Footnote1TextV2 } from '../../../common/components/text/typography';
import { colorsOf } from './colorsOf';

interface QuestionCountProps {
  qnrId: string;
  count?: number;
}

/** In the top right corner of a card: how many questions a questionnaire has. */
export function QuestionCount({ qnrId, count }: QuestionCountProps) {
  const { color, bgColor } = colorsOf(qnrId);
  // Only an unknown count hides the badge; a count of 0 is still shown.
  if (count === undefined) return null;
  return (
    <View style={[styles.badge, { backgroundColor: bgColor }]}>
      <Footnote1TextV2 color={color}>共{count}题</Footnote1TextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: 0,
    right: 0,
    paddingVertical: 4,
    paddingHorizontal: 12,
    borderTopRightRadius: 16,
    borderBottomLeftRadius: 16,
  },
});
