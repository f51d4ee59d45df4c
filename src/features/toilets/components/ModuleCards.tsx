/*
 * Shows a card for each chip slot and one more for the ECG module if there is one. The gauge and
 * the text of a slot both rest on fillState, so colour and words agree. Only a slot that holds a
 * chip box can be pressed, and it hands that box to the info screen.
 */
import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { BodyTextV2, Title3TextV2 } from '../../../common/components/text/typography';
import type { Navigation } from '../../../navigation/routeTypes';
import { fillState } from '../chipFill';
import { PressableView } from '../shared/PressableView';
import type { ChipSlot, Dipstick, EcgModule } from '../toiletRecords';
import { ChipGauge } from './ChipGauge';

interface ModuleCardsProps {
  slots: readonly ChipSlot[];
  ecg?: EcgModule;
  navigation: Navigation;
}

/** What the newer toilet tests with. */
export function ModuleCards({ slots, ecg, navigation }: ModuleCardsProps) {
  // A single card keeps its natural width. Several take flex: 1 to share the row, and wrap when
  // they would become narrower than minWidth.
  const isAlone = slots.length === 1 && !ecg;
  const card = [styles.card, !isAlone && styles.shared];
  return (
    <View style={styles.cards}>
      {slots.map(({ dipstick }, index) => (
        <PressableView key={index} style={card} onPress={dipstick && (() => navigation.navigate('DipstickInfo', { dipstick }))}>
          <ChipGauge kind="standing" chip={dipstick} />
          <View style={styles.texts}>
            <View style={styles.line}>
              <Title3TextV2 style={styles.text}>{dipstick ? dipstick.name : '未挂载芯片'}</Title3TextV2>
              {dipstick && <Icon icon={IconNames.FORWARD} size={16} color="gray35" />}
            </View>
            <BodyTextV2 color="gray70">{chipText(dipstick)}</BodyTextV2>
          </View>
        </PressableView>
      ))}
      {ecg && (
        <PressableView style={card}>
          <View style={styles.texts}>
            <Title3TextV2>生物电检测模块</Title3TextV2>
            <EcgState status={ecg.status} />
          </View>
        </PressableView>
      )}
    </View>
  );
}

/**
 * Low and normal boxes show their count, so 4 left reads 余量:4片, and an empty slot falls through to
 * 余量:0片. A box without a max_count has ratio 0 and reads as used up, whatever its left_count.
 */
function chipText(chip?: Dipstick) {
  const state = fillState(chip);
  if (state === 'expired') return '已过期';
  return state === 'usedUp' ? '已用尽' : `余量:${chip?.left_count ?? 0}片`;
}

/**
 * Only the status 'UNKNOWN' shows as powered off; any other status shows as running normally.
 */
function EcgState({ status }: EcgModule) {
  const [icon, text, color] =
    status === 'UNKNOWN' ? [IconNames.ECG_ERROR, '断电', '#FF6D6B'] : [IconNames.ECG_NORMAL, '运行正常', '#36C3BF'];
  return (
    <View style={styles.line}>
      <Icon icon={icon} size={18} color={color} />
      <BodyTextV2 color={color}>{text}</BodyTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  cards: { flexDirection: 'row', flexWrap: 'wrap', gap: 12 },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-start',
    gap: 12,
    minWidth: 156,
    minHeight: 88,
    padding: 16,
    borderRadius: 16,
    backgroundColor: 'white',
  },
  shared: { flex: 1 },
  texts: { flexShrink: 1, gap: 4 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  text: { flexShrink: 1 },
});
