/*
 * Draws one kind of chip as a radio button with its name, a description and, where needed, a state
 * badge. `isUsable` decides nearly everything: a kind that cannot be used is greyed, cannot be
 * pressed and has no selection circle. The row keeps no state, so the parent says whether it is
 * selected and handles the press. A selected row is disabled too, so pressing it again does
 * nothing.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { isUsable, type DipstickCategory } from './ChipTrigger';
import { StateBadge } from './StateBadge';

/**
 * Keyed by category id. A kind without an entry gets the general sentence in the row, so a new
 * kind needs no change here.
 */
const descriptions: Readonly<Record<string, string | undefined>> = {
  toilet_dipstick_v60: '可作为基础通用芯片以检测常规尿液指标，服务大部分人群',
};

interface ChipRowProps {
  category: DipstickCategory;
  isSelected: boolean;
  onPress: () => void;
}

/** A kind of chip that the toilet holds. */
export function ChipRow({ category, isSelected, onPress }: ChipRowProps) {
  const { colors } = useTheme();
  const { id, name, urine_available_state: state } = category;
  // A usable kind may still carry a badge: with the state 'warn' it shows one in its own colour,
  // while on an unusable kind the badge is grey like the text.
  const canUse = isUsable(category);
  const ink = canUse ? 'gray' : 'gray35';
  return (
    <Button
      disabled={!canUse || isSelected}
      role="radio"
      aria-checked={isSelected}
      style={[styles.row, { backgroundColor: canUse ? colors.bloodPressureGround : colors.lightGray }]}
      onPress={onPress}
    >
      <View style={styles.texts}>
        <View style={styles.name}>
          <Title3TextV2 color={ink}>{name}</Title3TextV2>
          {!(canUse && state?.state === 'normal') && <StateBadge state={state} color={canUse ? undefined : 'gray35'} />}
        </View>
        <BodyTextV2 color={canUse ? 'gray70' : 'gray35'}>{descriptions[id] ?? '使用此芯片检测'}</BodyTextV2>
      </View>
      {canUse && (
        <View style={[styles.circle, { backgroundColor: isSelected ? colors.main : colors.white }]}>
          {isSelected && <Icon icon={IconNames.CHOSEN} size={16} color="white" />}
        </View>
      )}
    </Button>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12, padding: 16, borderRadius: 16 },
  texts: { flex: 1, gap: 4 },
  name: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  circle: { alignItems: 'center', justifyContent: 'center', width: 24, height: 24, borderRadius: 12 },
});
