import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';

import { asChosen } from '../../../../common/components/controls/asChosen';
import { Button } from '../../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { BodyTextV2, Title2TextV2 } from '../../../../common/components/text/typography';
import { useTheme, type ColorName } from '../../../../common/components/theme';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';

/** What stands on the right of the card. "swtich" is what callers pass on. */
export const DEVICE_CARD_TYPE = { SWITCH: 'swtich', STATE: 'state', INFO: 'info' } as const;

const MARK = 20;
const dotColors: Readonly<Record<string, ColorName | undefined>> = { alert: 'alert', warn: 'sub', normal: 'main' };

interface DeviceCardProps {
  device: ToiletDevice;
  type: (typeof DEVICE_CARD_TYPE)[keyof typeof DEVICE_CARD_TYPE];
  onPress?: (device: ToiletDevice) => void;
  /** Marks the card of this toilet as the chosen one. */
  selectedId?: string | null;
  disabled?: boolean;
  /** A toilet that can test is free, whatever it warns of. */
  warnedToo?: boolean;
}

/** A toilet as a row: its name, and whether it can test. */
export const DeviceCard = observer(function DeviceCard(props: DeviceCardProps) {
  const { device, type, onPress, selectedId, disabled = false, warnedToo } = props;
  const { colors } = useTheme();
  const { state, title, available } = device.deviceUrineState;
  const isFree = warnedToo ? available : state === 'normal';
  const isSelected = device.id === selectedId;
  return (
    <Button
      disabled={disabled || (type !== DEVICE_CARD_TYPE.SWITCH && !isFree)}
      {...(type === DEVICE_CARD_TYPE.STATE && asChosen(isSelected))}
      style={styles.card}
      onPress={() => onPress?.(device)}
    >
      <View style={styles.texts}>
        <Title2TextV2>{device.name}</Title2TextV2>
        <View style={styles.state}>
          <View style={[styles.dot, { backgroundColor: colors[dotColors[state] ?? 'gray35'] }]} />
          <BodyTextV2 color="gray70" style={styles.title}>
            {title}
          </BodyTextV2>
        </View>
      </View>
      {type === DEVICE_CARD_TYPE.SWITCH && <Icon icon={IconNames.SWITCH} size={MARK} color={disabled ? 'lineGray' : 'main'} />}
      {type === DEVICE_CARD_TYPE.STATE &&
        (isSelected ? (
          <Icon icon={IconNames.CHOSEN} size={MARK} color="main" />
        ) : (
          <View style={[styles.circle, { borderColor: colors.gray15, backgroundColor: isFree ? colors.white : colors.gray15 }]} />
        ))}
    </Button>
  );
});

const styles = StyleSheet.create({
  card: { flexDirection: 'row', gap: 12, minHeight: 72, padding: 16, borderRadius: 16, backgroundColor: 'white' },
  texts: { flex: 1, gap: 2 },
  state: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4 },
  title: { flexShrink: 1 },
  circle: { width: MARK, height: MARK, borderWidth: 1, borderRadius: MARK / 2 },
});
