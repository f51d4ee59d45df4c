import { StyleSheet, View } from 'react-native';

import { Icon, IconNames } from '../../../../common/components/icons/Icon';
import { SlidableModal } from '../../../../common/components/sheets/SlidableModal';
import { BigDataTextV2, BodyTextV2, Footnote1TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { number } from '../../../../ground/readers';

const ECG_INDICES = [
  { id: 'HeartRate', name: '心率', unit: '次/分', low: 60, high: 100 },
  { id: 'RR', name: '呼吸率', unit: '次/分', low: 12, high: 20 },
];
type EcgIndex = (typeof ECG_INDICES)[number];

/** Measured as well, but no part of the progress. */
const ECG_UNCOUNTED_KEYS = ['SNA', 'FAG', 'QT', 'PBF', 'PBW'];

interface EcgLiveDataProps {
  values: Readonly<Record<string, unknown>>;
  visible: boolean;
  onClose: () => void;
}

/** What the running ECG has measured so far. */
export function EcgLiveData({ values, visible, onClose }: EcgLiveDataProps) {
  const { bigText } = useTheme();
  const count = Object.keys(values).filter((key) => !ECG_UNCOUNTED_KEYS.includes(key)).length;
  return (
    <SlidableModal visible={visible} onClose={onClose} onBack={onClose}>
      <View style={[styles.heading, bigText && styles.bigHeading]}>
        <Title3TextV2>请保持与电极片接触良好</Title3TextV2>
        <BodyTextV2 color="gray50">{`已收集数据${count}/4`}</BodyTextV2>
      </View>
      <View style={styles.tiles}>
        {ECG_INDICES.map((index) => (
          <EcgValueTile key={index.id} index={index} value={number(values[index.id])} />
        ))}
      </View>
    </SlidableModal>
  );
}

function EcgValueTile({ index: { name, unit, low, high }, value }: { index: EcgIndex; value?: number }) {
  const { colors } = useTheme();
  const trend = !value ? null : value < low ? IconNames.ARROW_DOWN : value > high ? IconNames.ARROW_UP : null;
  return (
    <View style={[styles.tile, { backgroundColor: colors.lightGray }]}>
      <BodyTextV2 color="gray70">{name}</BodyTextV2>
      <View style={styles.value}>
        <BigDataTextV2>{value || '--'}</BigDataTextV2>
        {trend && <Icon icon={trend} size={16} color="red" />}
      </View>
      <Footnote1TextV2 color="gray50">{unit}</Footnote1TextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  heading: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', paddingHorizontal: 16 },
  bigHeading: { flexDirection: 'column', alignItems: 'flex-start', gap: 4 },
  tiles: { flexDirection: 'row', gap: 12, paddingHorizontal: 16, paddingTop: 16, paddingBottom: 32 },
  tile: { flex: 1, gap: 8, padding: 16, borderRadius: 8 },
  value: { flexDirection: 'row', alignItems: 'center', gap: 4 },
});
