import { StyleSheet } from 'react-native';

import { MainButton } from '../../../common/components/controls/MainButton';
import { Icon } from '../../../common/components/icons/Icon';
import { HeadTextV2 } from '../../../common/components/text/typography';
import { KeyframeView } from '../../../platform/views/KeyframeView';
import type { RecordTypeConfig } from '../RecordTypeConfig';

interface EmptyDayProps {
  type: RecordTypeConfig;
  /** Without it, people cannot add a record. */
  add?: () => void;
}

const appearing = [
  { at: 0, opacity: 0 },
  { at: 0.5, opacity: 0 },
  { at: 1, opacity: 1 },
];

/** A day without records, and the way to one. */
export const EmptyDay = ({ type: { title, emptyIcon, emptyText, emptyBtn = `添加${title}` }, add }: EmptyDayProps) => (
  <KeyframeView frames={appearing} millis={600} style={styles.content}>
    <Icon icon={emptyIcon} size={120} color="white" style={styles.picture} />
    <HeadTextV2 color="white50" style={styles.text}>
      {emptyText}
    </HeadTextV2>
    {add && <MainButton title={emptyBtn} onPress={add} />}
  </KeyframeView>
);

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 24, padding: 32 },
  // Lines that cross would show through each other in a transparent colour.
  picture: { opacity: 0.3 },
  text: { textAlign: 'center' },
});
