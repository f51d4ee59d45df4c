/*
 * Draws the sun or the moon over a cloud as one button, and moves it with two independent motions.
 * One shifts the light within the picture, the other shifts the whole picture. The owner creates a
 * SkyMotion, passes it to Sky and calls its methods, so moving needs no new render.
 */
import moon from '@iconify-icons/fluent-emoji-flat/crescent-moon';
import sun from '@iconify-icons/fluent-emoji-flat/sun';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { Drawing } from '../../../platform/views/Drawing';
import { Motion, MovingView } from '../../../platform/views/Motion';

const cloud =
  '<g fill="#fff"><path fill-opacity=".1" d="M66 92a20 20 0 0 1 2-40 30 30 0 0 1 56-8 24 24 0 0 1 8 48z"/><path fill-opacity=".16" d="M30 104a18 18 0 0 1 0-36 26 26 0 0 1 48-10 23 23 0 0 1 22 46z"/></g>';

const RISE_MS = 3000;
const DRIFT_MS = 1000;
/**
 * The light travels only sideways, 100 units from here to its risen place.
 */
const BELOW = { translateX: -20 };
const RISEN = { translateX: 80 };

/** Moves the sky: the sun comes up with the day, and all of it drifts aside for the next screen. */
export class SkyMotion {
  readonly light = new Motion(BELOW);
  readonly all = new Motion({ translateX: 0 });

  /**
   * Jumps back first, so that the light covers the whole way even if it already stands risen.
   */
  rise() {
    this.light.moveTo(BELOW);
    void this.light.glideTo(RISEN, RISE_MS, 'inOut');
  }

  stand() {
    this.light.moveTo(RISEN);
  }

  /**
   * Puts everything back only after the glide has ended, so the sky is in its place when the
   * person returns.
   */
  async drift() {
    await this.all.glideTo({ translateX: 80 }, DRIFT_MS);
    this.all.moveTo({ translateX: 0 });
  }
}

interface SkyProps {
  motion: SkyMotion;
  isDay: boolean;
  onPress: () => void;
}

/** The sun or the moon over a cloud. */
export const Sky = ({ motion, isDay, onPress }: SkyProps) => (
  <MovingView motion={motion.all} style={styles.place}>
    <Button accessibilityLabel="说说今天的心情" style={styles.sky} onPress={onPress}>
      <View style={StyleSheet.absoluteFill}>
        <Drawing viewBox="0 0 156 116" body={cloud} />
      </View>
      <MovingView motion={motion.light} style={styles.light} role="img" aria-label={isDay ? '太阳' : '月亮'}>
        <Drawing viewBox="0 0 32 32" body={(isDay ? sun : moon).body} />
      </MovingView>
    </Button>
  </MovingView>
);

/**
 * The size equals the cloud's view box of 156 by 116, so the cloud is drawn without scaling.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', top: 0, right: 0 },
  sky: { width: 156, height: 116 },
  light: { position: 'absolute', top: 18, left: 0, width: 50, height: 50 },
});
