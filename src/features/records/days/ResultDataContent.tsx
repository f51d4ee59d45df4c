/*
 * Lists measured values, with the name on the left and the value and unit on the right. The scale
 * picks the type: 'Qn' goes to NumberText, which grows with the big text setting, and other values
 * to HeadText.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, HeadText, Title3TextV2 } from '../../../common/components/text/typography';
import type { FactItem } from './factItems';
import { NumberText } from './NumberText';

interface ResultDataContentProps {
  /**
   * The id of each item serves as its React key, so it must be unique within the list. The line
   * that hasMore adds has no press handler; the tap belongs to the card around it.
   */
  facts: readonly FactItem[];
  /** Says that a tap on the card shows more. */
  hasMore?: boolean;
}

/** What was measured, a line for each value. */
export const ResultDataContent = ({ facts, hasMore = false }: ResultDataContentProps) => (
  <View style={styles.facts}>
    {facts.map(({ id, name, unit, scale, value }) => (
      <View key={id} style={styles.fact}>
        <Title3TextV2 color="white75" style={styles.name}>
          {name}
        </Title3TextV2>
        {scale === 'Qn' ? <NumberText>{value}</NumberText> : <HeadText color="white">{value}</HeadText>}
        {unit && <BodyTextV2 color="white50">{unit}</BodyTextV2>}
      </View>
    ))}
    {hasMore && (
      <View style={styles.more}>
        <BodyTextV2 color="white50">查看更多数据</BodyTextV2>
        <Icon icon={IconNames.FORWARD!} size={16} color="white50" />
      </View>
    )}
  </View>
);

/**
 * The name takes all the spare width, which pushes value and unit to the right edge.
 */
const styles = StyleSheet.create({
  facts: { gap: 12 },
  fact: { flexDirection: 'row', alignItems: 'baseline', gap: 4 },
  name: { flex: 1 },
  more: { flexDirection: 'row', alignItems: 'center', justifyContent: 'flex-end', gap: 4 },
});
