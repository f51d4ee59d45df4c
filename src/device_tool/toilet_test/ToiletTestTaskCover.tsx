/*
 * Draws one test task as a card with its creation time, serial number and overall status. The
 * values come from the task's getters, and as an observer the card draws itself again when a test
 * starts or ends, without state of its own.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { FootnoteText, Title2Text } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { StatusChip } from './StatusChip';
import type { ToiletTestTask } from './ToiletTestTask';

/** A toilet in the list of those that were tested. */
export const ToiletTestTaskCover = observer(function ToiletTestTaskCover({ task }: { task: ToiletTestTask }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.card, { borderColor: colors.lineGray }]}>
      <View style={styles.row}>
        <Title2Text color="gray70">马桶测试</Title2Text>
        <FootnoteText color="gray70">{task.createdText}</FootnoteText>
      </View>
      <View style={styles.row}>
        <Title2Text style={styles.name}>SN: {task.serialNumber}</Title2Text>
        <StatusChip status={task.status} />
      </View>
    </View>
  );
});

/**
 * A long serial number may shrink, which leaves room for the status chip beside it.
 */
const styles = StyleSheet.create({
  card: { gap: 12, padding: 16, borderWidth: 1, borderRadius: 16, backgroundColor: 'white' },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  name: { flexShrink: 1 },
});
