import man from '@iconify-icons/fluent-emoji-flat/man-standing';
import person from '@iconify-icons/fluent-emoji-flat/person-standing';
import woman from '@iconify-icons/fluent-emoji-flat/woman-standing';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../../common/components/theme';
import { ToiletPicture } from '../../../../common/img/scenes/ToiletPicture';
import { Drawing } from '../../../../platform/views/Drawing';
import { KeyframeView, type Frame } from '../../../../platform/views/KeyframeView';

const SIZE = 260;
const WAVE_MS = 4500;

const figures: Readonly<Record<string, typeof man | undefined>> = { M: man, F: woman };

/** Three waves, one after the other. */
const waves = [0, 1 / 3, 2 / 3].map((start): Frame[] => {
  const size = (at: number) => 0.45 + 0.55 * ((at + start) % 1);
  const frame = (at: number, share = (at + start) % 1): Frame => ({ at, scale: size(at), opacity: 0.5 * (1 - share) });
  const turn = 1 - start;
  if (!start) return [frame(0), { at: 1, scale: 1, opacity: 0 }];
  return [frame(0), { at: turn - 0.001, scale: 1, opacity: 0 }, { at: turn, scale: 0.45, opacity: 0.5 }, { ...frame(0), at: 1 }];
});

/** The toilet at work, and the person whom it tests. */
export function TestUnderWay({ gender = '' }: { gender?: string }) {
  const { colors } = useTheme();
  return (
    <View style={styles.picture}>
      {waves.map((frames, index) => (
        <KeyframeView key={index} loop millis={WAVE_MS} frames={frames} style={[styles.wave, { backgroundColor: colors.main }]} />
      ))}
      <View style={styles.ground} />
      <View style={styles.toilet}>
        <ToiletPicture close model="vB" width={88} />
      </View>
      <View style={styles.figure}>
        <Drawing viewBox="0 0 32 32" body={(figures[gender] ?? person).body} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  picture: { alignItems: 'center', justifyContent: 'center', width: SIZE, height: SIZE },
  wave: { position: 'absolute', width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
  ground: { position: 'absolute', width: 190, height: 190, borderRadius: 95, backgroundColor: 'white' },
  toilet: { position: 'absolute', left: 112, bottom: 68 },
  figure: { position: 'absolute', left: 26, bottom: 66, width: 128, height: 128 },
});
