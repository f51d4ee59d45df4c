/*
 * Offers a toilet or a measuring device in a sheet and opens the matching discovery screen. The
 * parent owns the visibility: an entry first navigates and then calls onClose, the same callback
 * that the cross and the sheet itself use.
 */
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Icon, IconNames } from '../../../common/components/icons/Icon';
import { SlidableModal } from '../../../common/components/sheets/SlidableModal';
import { HeadTextV2, Title2TextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Navigation } from '../../../navigation/routeTypes';

/**
 * The key is the label that the person reads and also the React key; the value travels to the
 * discovery screen as deviceType. A further pair here becomes a further entry, in the order
 * written.
 */
const measuringDevices = { 体脂秤: 'tsec_fat_scale', 血压仪: 'sphygmomanometer', 智能手环: 'lz_bracelet' };

interface AddDeviceSheetProps {
  isVisible: boolean;
  onClose: () => void;
  navigation: Navigation;
}

/** Asks what to add. */
export function AddDeviceSheet({ isVisible, onClose, navigation }: AddDeviceSheetProps) {
  // Called as a plain function rather than used as a component, so the key has to be set on the
  // element it returns, for the sake of the mapped list.
  const entry = (label: string, open: () => void) => {
    function choose() {
      // Should opening throw, the sheet stays, since onClose comes after it.
      open();
      onClose();
    }
    return <Entry key={label} label={label} onPress={choose} />;
  };
  return (
    <SlidableModal visible={isVisible} onClose={onClose} onBack={onClose}>
      <Button accessibilityLabel="关闭" style={styles.cross} onPress={onClose}>
        <Icon icon={IconNames.CLOSE} size={18} color="gray" />
      </Button>
      <Title2TextV2 accessibilityRole="header" style={styles.title}>
        选择您要添加的设备
      </Title2TextV2>
      <View style={styles.entries}>
        {entry('马桶', () => navigation.navigate('DeviceDiscovery'))}
        {Object.entries(measuringDevices).map(([label, deviceType]) =>
          entry(label, () => navigation.navigate('TPDeviceDiscovery', { deviceType })),
        )}
      </View>
    </SlidableModal>
  );
}

function Entry({ label, onPress }: { label: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <Button style={[styles.entry, { backgroundColor: colors.lightGray }]} onPress={onPress}>
      <HeadTextV2 color="gray70">{label}</HeadTextV2>
    </Button>
  );
}

const styles = StyleSheet.create({
  cross: { position: 'absolute', top: 8, right: 8, width: 44, height: 44 },
  title: { marginHorizontal: 48, textAlign: 'center' },
  entries: { gap: 12, padding: 24, paddingTop: 20 },
  entry: { minHeight: 52, borderRadius: 26 },
});
