import { ScrollView, StyleSheet, View } from 'react-native';

import { TapsAround } from '../../../../common/components/gestures/TapsAround';
import { useTheme } from '../../../../common/components/theme';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../../navigation/headerHeight';
import { ModalLayer } from '../../../../platform/views/ModalLayer';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import { DEVICE_CARD_TYPE, DeviceCard } from './DeviceCard';

interface DeviceSelectModalProps {
  isVisible: boolean;
  devices: readonly ToiletDevice[];
  selectedId?: string | null;
  /** Gets the chosen toilet, or nothing. */
  onClose: (device?: ToiletDevice) => void;
  /** Takes each toilet that can test. Unless given, none that has something to warn of. */
  warnedToo?: boolean;
  /** A tap beside the list does nothing. */
  blankCloseDisabled?: boolean;
}

/** A list, just below the header, from which people pick a toilet that can test. */
export function DeviceSelectModal(props: DeviceSelectModalProps) {
  const { isVisible, devices, selectedId, onClose, warnedToo, blankCloseDisabled } = props;
  const { colors } = useTheme();
  return (
    <ModalLayer visible={isVisible} animationType="fade" onRequestClose={() => onClose()}>
      {isVisible && (
        <View style={styles.layer}>
          <TapsAround style={{ backgroundColor: colors.gray50 }} onPress={blankCloseDisabled ? undefined : () => onClose()} />
          <ScrollView style={styles.list}>
            {devices.map((device) => (
              <DeviceCard
                key={device.id}
                type={DEVICE_CARD_TYPE.STATE}
                device={device}
                selectedId={selectedId}
                warnedToo={warnedToo}
                onPress={onClose}
              />
            ))}
          </ScrollView>
        </View>
      )}
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  layer: { flex: 1, paddingTop: 16 + NAVIGATION_TOP_AREA_HEIGHT, paddingHorizontal: 16 },
  list: { flexGrow: 0, maxHeight: 396, borderRadius: 16, backgroundColor: 'white' },
});

/** The current one, then those that can test, then the others. */
export function sortDevices(devices: readonly ToiletDevice[], current: ToiletDevice) {
  const rank = (device: ToiletDevice) => (device === current ? 0 : device.deviceUrineState.state === 'normal' ? 1 : 2);
  return [...devices].sort((one, other) => rank(one) - rank(other));
}
