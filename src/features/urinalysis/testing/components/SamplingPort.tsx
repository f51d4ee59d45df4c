import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../../common/components/theme';
import { KeyframeView, type Frame } from '../../../../platform/views/KeyframeView';

const SIZE = 48;

const ripple: Frame[] = [
  { at: 0, scale: 0.6, opacity: 0.8 },
  { at: 1, scale: 1, opacity: 0 },
];

const breath: Frame[] = [
  { at: 0, scale: 1 },
  { at: 0.5, scale: 0.9 },
  { at: 1, scale: 1 },
];

/** Where the toilet takes the urine. */
export function SamplingPort({ isActive }: { isActive: boolean }) {
  const { colors } = useTheme();
  return (
    <View style={styles.port}>
      {isActive ? (
        <>
          <KeyframeView loop millis={2000} frames={ripple} style={[styles.wave, { borderColor: colors.green }]} />
          <KeyframeView loop millis={2000} frames={breath} style={[styles.inner, { borderColor: colors.green }]} />
        </>
      ) : (
        <View style={[styles.ring, { borderColor: colors.white10 }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  port: {
    position: 'absolute',
    bottom: 120,
    alignSelf: 'center',
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
  },
  ring: { width: 42, height: 42, borderWidth: 6, borderRadius: 21 },
  wave: { position: 'absolute', width: SIZE, height: SIZE, borderWidth: 3, borderRadius: SIZE / 2 },
  inner: { width: 30, height: 30, borderWidth: 5, borderRadius: 15 },
});
