/*
 * Writes one grey, centred line that says who joined or left the chat.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';

import { Footnote1TextV2 } from '../../../common/components/text/typography';
import type { BubbleProps } from './Messenger';

export const MemberChange = observer(function MemberChange({ message, messenger }: BubbleProps) {
  const { type, uids = [] } = message.content;
  // A uid without a known name becomes an empty list, which flatMap drops, so no stray "、" is left
  // between the others.
  const names = uids.flatMap((uid) => messenger.memberNames[uid] || []).join('、');
  // Every type but "leave" reads as joining.
  return (
    <Footnote1TextV2 color="gray50" style={styles.text}>
      {`${names}${type === 'leave' ? '退出' : '加入'}了对话`}
    </Footnote1TextV2>
  );
});

const styles = StyleSheet.create({ text: { marginHorizontal: 32, marginVertical: 10, textAlign: 'center' } });
