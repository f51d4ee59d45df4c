/*
 * Shows shared lab values as a card in a bubble, with abnormal ones first. The record is not in
 * the message: it comes from the messenger's cache by message id, and is loaded into that cache
 * when it is missing. Until a record is there the card shows a spinner, or after a failure a
 * button to try again. Result then draws the record as a small table.
 */
import dayjs from 'dayjs';
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2, Footnote1TextV2, Title4TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { useLoadable } from '../../../common/context/useLoadable';
import type { LabTestFact } from '../../../health_data/ontology/LabTestFact';
import type { ResultDataRecord } from '../../../health_data/result_data/ResultDataRecord';
import { MessageStatus } from '../ChatMessage';
import { Bubble, BUBBLE_WIDTH } from './Bubble';
import { isOwn, type BubbleProps } from './Messenger';

/** The values that somebody shares, with what stands out on top. */
export const ResultCard = observer(function ResultCard({ message, messenger }: BubbleProps) {
  const { colors } = useTheme();
  // Decides what the retry button says and does: an unsent message has to be sent again, while for
  // a sent one loading again is enough.
  const isUnsent = message.status === MessageStatus.sendFailed;
  // The loader's answer depends on the status, which is why the status is handed over as well:
  // null while sending, a record afterwards.
  const { value, state, load } = useLoadable(async () => {
    if (message.status === MessageStatus.sending) return null; // the server does not know it yet
    // A function and not a value, because the cache is read twice, before and after loading.
    const known = () => messenger.resultDataRecordsCache.get(message.id);
    if (!known()) await messenger.loadResultData(message.id);
    const record = known();
    // Loading can end without filling the cache. Throwing keeps this apart from the null above,
    // which counts as still waiting.
    if (!record) throw new Error('There is no result');
    return record;
  }, message.status);
  // A record wins over everything else, so a card whose values are already cached shows them even
  // if sending failed; the sign in MessageRow still offers to resend. The null of a message being
  // sent is neither a value nor a failure and ends in the spinner.
  return (
    <Bubble isMine={isOwn(message, messenger)} style={[styles.card, isOwn(message, messenger) && styles.ownCard]}>
      {value ? (
        <Result record={value} />
      ) : state === 'failed' ? (
        <Button style={styles.wait} onPress={() => void (isUnsent ? messenger.resend(message) : load())}>
          <BodyTextV2>{isUnsent ? '发送失败' : '加载失败'}</BodyTextV2>
          <Footnote1TextV2 color="main">点击重试</Footnote1TextV2>
        </Button>
      ) : (
        <View style={styles.wait}>
          <ActivityIndicator color={colors.main} />
        </View>
      )}
    </Bubble>
  );
});

/**
 * Two passes of filter put the abnormal facts before the normal ones and keep the given order
 * within each group: A normal, B abnormal, C normal, D abnormal becomes B, D, A, C. Each fact
 * passes exactly one of them, so none is lost or doubled.
 */
function Result({ record }: { record: ResultDataRecord }) {
  const { colors, spacings } = useTheme();
  const facts = record.labTestFacts;
  const line = { borderTopWidth: spacings.thinLineWidth, borderTopColor: colors.lineGray };
  return (
    <>
      <View style={styles.header}>
        <Title4TextV2>尿常规-13项</Title4TextV2>
        <Footnote1TextV2 color="gray50">{dayjs(record.at).format('YYYY年MM月DD日 HH:mm:ss')}</Footnote1TextV2>
      </View>
      <View style={[styles.row, line]}>
        <Footnote1TextV2 color="gray50">项目</Footnote1TextV2>
        <Footnote1TextV2 color="gray50">结果</Footnote1TextV2>
      </View>
      {[...facts.filter(isAbnormal), ...facts.filter((fact) => !isAbnormal(fact))].map((fact) => (
        <View key={fact.termId} style={[styles.row, line]}>
          <BodyTextV2 style={styles.name}>{fact.name}</BodyTextV2>
          <BodyTextV2 color={isAbnormal(fact) ? 'alert' : 'gray'}>{`${arrowOf(fact)}${fact.valueText}`}</BodyTextV2>
        </View>
      ))}
    </>
  );
}

const isAbnormal = (fact: LabTestFact) => !fact.normal;

/**
 * Normal values get no arrow. Among abnormal ones only the trend "low" points down, and everything
 * else points up.
 */
function arrowOf({ normal, inspectionInfo: { trend } }: LabTestFact) {
  if (normal) return '';
  return trend === 'low' ? '↓' : '↑';
}

/**
 * ownCard gives the upper right corner its radius of 12 back, which Bubble makes square for own
 * messages. It works because Bubble applies the given style last.
 */
const styles = StyleSheet.create({
  card: { width: BUBBLE_WIDTH, maxWidth: '100%' },
  ownCard: { borderTopRightRadius: 12 },
  wait: { alignItems: 'center', justifyContent: 'center', gap: 4, minHeight: 96 },
  header: { gap: 2, paddingHorizontal: 12, paddingVertical: 10 },
  row: { flexDirection: 'row', justifyContent: 'space-between', gap: 12, paddingHorizontal: 12, paddingVertical: 6 },
  name: { flexShrink: 1 },
});
