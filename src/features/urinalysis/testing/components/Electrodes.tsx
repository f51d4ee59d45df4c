import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../../common/components/theme';
import { KeyframeView, type Frame } from '../../../../platform/views/KeyframeView';

const pulse: Frame[] = [
  { at: 0, opacity: 0.15 },
  { at: 51 / 225, opacity: 0.5 },
  { at: 107 / 225, opacity: 1 },
  { at: 164 / 225, opacity: 0.5 },
  { at: 1, opacity: 0.15 },
];

const still: Frame[] = [{ at: 0 }, { at: 1 }];

/** Where the skin touches the seat. */
export const Electrodes = ({ isActive }: { isActive: boolean }) => (
  <>
    <View style={[styles.mark, styles.left]}>
      <Electrode isActive={isActive} />
    </View>
    <View style={[styles.mark, styles.right]}>
      <Electrode isActive={isActive} />
    </View>
  </>
);

function Electrode({ isActive }: { isActive: boolean }) {
  const { colors } = useTheme();
  const dot = [styles.dot, { backgroundColor: isActive ? colors.green : colors.white10 }];
  return (
    <KeyframeView loop={isActive} millis={2000} frames={isActive ? pulse : still} style={StyleSheet.absoluteFill}>
      <View style={[dot, styles.upper]} />
      <View style={[dot, styles.lower]} />
    </KeyframeView>
  );
}

const styles = StyleSheet.create({
  mark: { position: 'absolute', bottom: 69, width: 24, height: 24 },
  left: { left: 80, transform: [{ scaleX: -1 }] },
  right: { right: 80 },
  dot: { position: 'absolute', width: 10, height: 10, borderRadius: 5 },
  upper: { top: 2, right: 2 },
  lower: { bottom: 4, left: 4 },
});
