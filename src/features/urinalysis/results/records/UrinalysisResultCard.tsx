/*
 * Sums up one result on a card. It counts the measured facts: if some are abnormal, their number
 * is shown with a grid of them below, otherwise the number of all that were measured. The grid
 * chooses its columns from the screen's width and the longest value.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BigDataText, DataText, FootnoteText, HeadTextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import type { LabTestFact } from '../../../../health_data/ontology/LabTestFact';
import { PannelCard } from '../../../../health_data/readings/PannelCard';
import type { ResultDataRecord } from '../../../../health_data/result_data/ResultDataRecord';
import { urineDecoration } from './urineDecoration';

interface UrinalysisResultCardProps {
  record?: ResultDataRecord | null;
  onPress: () => void;
}

/** One result, with what stands out in it. */
export const UrinalysisResultCard = observer(function UrinalysisResultCard({
  record = null,
  onPress,
}: UrinalysisResultCardProps) {
  // A missing record gives an empty list, and the card then has no summary at all instead of one
  // that counts 0 normal values.
  const facts = record?.measuredFacts ?? [];
  const abnormal = facts.filter(({ normal }) => !normal);
  const isAlert = abnormal.length > 0;
  return (
    <PannelCard
      icon={IconNames.URINE}
      title="尿液检测"
      ground="mainGround"
      record={record}
      decoration={urineDecoration}
      onPress={onPress}
    >
      {(color) =>
        facts.length > 0 && (
          <View>
            <View style={styles.summary}>
              <BigDataText color={color}>{isAlert ? abnormal.length : facts.length}</BigDataText>
              <HeadTextV2 color={color}>{isAlert ? '项指标出现异常' : '项指标全部正常'}</HeadTextV2>
            </View>
            {isAlert && <AbnormalFacts facts={abnormal} />}
          </View>
        )
      }
    </PannelCard>
  );
});

const ARROWS = { high: IconNames.ARROW_UP, low: IconNames.ARROW_DOWN };

/**
 * Serves both as the icon's size and in the sum for the columns, so the two stay in step.
 */
const ARROW = 20;
/** Of the screen and of the card. */
const MARGINS = 64;

/** About that of a value in its large letters. */
const widthOf = (text: string) => [...text].reduce((sum, letter) => sum + (letter > '\xff' ? 28 : 15), 0);

/**
 * Needs at least one fact, because `Math.max` of nothing is -Infinity. The card draws it just when
 * there are abnormal ones.
 */
function AbnormalFacts({ facts }: { facts: readonly LabTestFact[] }) {
  const { colors } = useTheme();
  const { width } = useWindowDimensions();
  const longest = Math.max(...facts.map(({ valueText }) => widthOf(valueText)));
  // Two facts get two columns, so that they share the full row and leave no third of it empty.
  const most = width < 360 || facts.length === 2 ? 2 : 3;
  // On a width of 390, "1.025" counts 5 * 15 = 75, and floor(326 / 111) gives 2 columns. "+2"
  // counts 30, which leaves room for 4 and is capped at 3. A very long value would give 0, so the
  // result is raised to 1; the cell's width divides by it.
  const columns = Math.max(1, Math.min(most, Math.floor((width - MARGINS) / (longest + ARROW + 16))));
  return (
    <View style={styles.grid}>
      {facts.map(({ termId, name, valueText, inspectionInfo: { trend } }, index) => {
        // The last cell of a row and the last of all have no divider. With 5 facts in 3 columns,
        // these are the indices 2 and 4.
        const isAtEdge = (index + 1) % columns === 0 || index === facts.length - 1;
        const divider = { borderRightColor: colors.lineGray, borderRightWidth: isAtEdge ? 0 : 1 };
        return (
          <View key={termId} style={[styles.cell, { width: `${100 / columns}%` }, divider]}>
            <FootnoteText color="white" numberOfLines={1}>
              {name}
            </FootnoteText>
            <View style={styles.value}>
              <DataText color="white">{valueText}</DataText>
              {trend && <Icon icon={ARROWS[trend]} size={ARROW} color="white" />}
            </View>
          </View>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', columnGap: 8 },
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 16, marginTop: 16 },
  cell: { alignItems: 'center', gap: 6, paddingHorizontal: 4 },
  value: { flexDirection: 'row', alignItems: 'center' },
});
