/*
 * Shows the slots two to a row, each with a label and a horizontal bar. The bar takes its width
 * straight from fillRatio, without the minimum lengths that ChipGauge applies: 15 of 30 fills 50%,
 * and a slot without a box fills nothing.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames, type IconName } from '../../../common/components/icons/Icon';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { fillRatio } from '../chipFill';
import type { ChipSlot } from '../toiletRecords';

/** The slots of the older toilet, with its recycle box. */
export const SlotGrid = ({ slots }: { slots: readonly ChipSlot[] }) => (
  <View style={styles.grid}>
    {slots.map((slot, index) => (
      <Slot key={index} slot={slot} index={index} />
    ))}
  </View>
);

function Slot({ slot: { is_trash, dipstick }, index }: { slot: ChipSlot; index: number }) {
  const { colors } = useTheme();
  const label = is_trash ? (dipstick ? '回收盒' : '回收盒（未挂载）') : dipstick ? dipstick.name : '未挂载';
  // The name is built from the position in the list, and the cast does not check it. The lookup in
  // IconNames below does, so a slot whose position has no icon shows its label alone.
  const icon = is_trash ? IconNames.TRASH_CAN : (`CHIP_SLOT_${index}` as IconName);
  const [fill, track] = is_trash ? [colors.gray, colors.gray35] : [colors.main, '#FABF5A4D'];
  return (
    <View style={styles.slot}>
      <View style={styles.name}>
        {icon in IconNames && <Icon icon={icon} size={20} color={dipstick ? 'gray' : 'gray35'} />}
        <BodyTextV2 color={dipstick ? 'gray70' : 'gray35'} style={styles.label}>
          {label}
        </BodyTextV2>
      </View>
      <View style={[styles.bar, { backgroundColor: track }]}>
        <View style={{ width: `${fillRatio(dipstick) * 100}%`, height: '100%', backgroundColor: fill }} />
      </View>
    </View>
  );
}

/**
 * The grid pads only its left side and each slot its own right. That gives a gap between the
 * columns and a right margin while two slots of 50% still fit in a row.
 */
const styles = StyleSheet.create({
  grid: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    rowGap: 20,
    paddingVertical: 16,
    paddingLeft: 16,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  slot: { width: '50%', gap: 10, paddingRight: 16 },
  name: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  label: { flexShrink: 1 },
  bar: { height: 6, overflow: 'hidden', borderRadius: 3 },
});
