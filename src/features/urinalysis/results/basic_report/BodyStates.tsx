/*
 * Draws the body states of a report as a heading over a grid of tiles. The heading comes from the
 * summary item, the tiles from the states. A tapped tile opens nothing itself: it hands an
 * Explanation made from its state to onExplain, and the owner decides how to show it.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Title3TextV2, Title4TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { countOf, type ReportItem } from './basicReport';
import type { Explanation } from './ExplanationPopup';
import { stateIcon } from './look';
import { SectionHeading } from './SectionHeading';

interface BodyStatesProps {
  summary: ReportItem;
  states: readonly ReportItem[];
  onExplain: (explanation: Explanation) => void;
}

/** How well the body is supplied. */
export function BodyStates({ summary, states, onExplain }: BodyStatesProps) {
  // Number() lets a missing count fall through: undefined becomes NaN, and NaN > 0 is false. So 3
  // shows "发现3项", while 0 and no count leave that line out; the summary's text follows in either
  // case.
  const count = countOf(summary);
  return (
    <View>
      <SectionHeading icon={IconNames.REPORT_BOYD} name={summary.name}>
        {Number(count) > 0 && <Title4TextV2 color="sub">{`发现${count}项`}</Title4TextV2>}
        {summary.text}
      </SectionHeading>
      <View style={styles.tiles}>
        {states.map((state, index) => (
          <StateTile
            key={index}
            state={state}
            onPress={() => onExplain({ title: state.name, text: state.explain, icon: stateIcon(state.id) })}
          />
        ))}
      </View>
    </View>
  );
}

function StateTile({ state: { id, name, state }, onPress }: { state: ReportItem; onPress: () => void }) {
  const { colors } = useTheme();
  // Compared with the exact label, so any other wording, or no state at all, gets the yellow
  // ground and the 'sub' ink.
  const isPlentiful = state === '充足';
  const icon = stateIcon(id);
  return (
    <Button
      style={[styles.tile, { backgroundColor: isPlentiful ? colors.mainGround : 'rgba(250,196,87,0.16)' }]}
      onPress={onPress}
    >
      <Icon icon={IconNames.REPORT_ABOUT} size={16} color="gray35" style={styles.about} />
      <Title3TextV2 color={isPlentiful ? 'main2' : 'sub'}>{state}</Title3TextV2>
      <View style={styles.name}>
        {icon && <Icon icon={icon} size={16} color="gray70" />}
        <BodyTextV2>{name}</BodyTextV2>
      </View>
    </Button>
  );
}

/**
 * In a row 400 wide, three tiles of 120 and two gaps of 8 take 376, so a fourth wraps. The rest
 * lets each grow to 128, which is also the 32% limit; without that limit a lone tile in the last
 * row would stretch across it.
 */
const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  // Three to a row.
  tile: { flexGrow: 1, flexBasis: '30%', maxWidth: '32%', minHeight: 92, padding: 8, borderRadius: 12, gap: 8 },
  about: { position: 'absolute', top: 8, right: 8 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', justifyContent: 'center', gap: 4 },
});
