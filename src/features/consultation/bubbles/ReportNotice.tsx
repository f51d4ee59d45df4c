/*
 * Draws a centred card that tells of a relative's new report and leads to it. CreateMessageView
 * puts it into the chat without a MessageRow, so there is no avatar or name, and the card brings
 * its own time in a pill above. The report is found by the id in the message content.
 */
import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, Footnote1TextV2, Title4TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';
import { messageTime } from './messageTime';
import type { BubbleProps } from './Messenger';

/** Tells the family that somebody has a new report. */
export const ReportNotice = observer(function ReportNotice({ message }: BubbleProps) {
  const { colors } = useTheme();
  const navigation = useNavigation<Navigation>();
  // Without an id there is nothing to open: the card still shows but is disabled, and onPress
  // checks again, which also narrows the type to a string for the route.
  const { id: reportId } = message.content;
  // isOwner is false because the report belongs to a family member and not to the reader.
  return (
    <View style={styles.notice}>
      <View style={[styles.pill, { backgroundColor: colors.gray10 }]}>
        <Footnote1TextV2 color="gray70">{messageTime(message)}</Footnote1TextV2>
      </View>
      <Button
        style={[styles.card, { backgroundColor: colors.mainGround }]}
        disabled={!reportId}
        onPress={() => reportId && navigation.navigate('UrinalysisReport', { title: '', reportId, isOwner: false })}
      >
        <BodyTextV2 style={styles.text}>您的家庭亲友有新的检测报告</BodyTextV2>
        <Title4TextV2 color="main">点击查看</Title4TextV2>
      </Button>
    </View>
  );
});

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: 8, paddingHorizontal: 32, paddingVertical: 10 },
  pill: { paddingHorizontal: 10, paddingVertical: 2, borderRadius: 12 },
  card: { gap: 6, paddingHorizontal: 20, paddingVertical: 14, borderRadius: 12 },
  text: { textAlign: 'center' },
});
