/*
 * Lays three drawings for the number of risks over each other, the middle one at rest and the
 * other two turning at the same pace. It takes no touches, so the content it overlaps stays within
 * reach.
 */
import { StyleSheet, View } from 'react-native';

import { DeviceWidth } from '../../../../common/components/edges/deviceSize';
import { Drawing } from '../../../../platform/views/Drawing';
import { Spinning } from '../../../../platform/views/Spinning';
import { circleOf } from './sheetDrawings';

/**
 * Grows with the screen: 260 on a width of 375, and 270.4 on one of 390.
 */
const SIZE = (260 * DeviceWidth) / 375;
const TURN_MS = 4000;

/** Partly beyond the edge of the sheet. The more risks there are to improve, the redder it is. */
export function HealthCircle({ risks }: { risks: number | '--' }) {
  const { circleShadowBg, circleBg, circleBlurBg } = circleOf(risks);
  return (
    <View style={styles.place}>
      <Spinning size={SIZE} turn={TURN_MS}>
        <Drawing {...circleShadowBg} />
      </Spinning>
      <View style={StyleSheet.absoluteFill}>
        <Drawing {...circleBg} />
      </View>
      <View style={StyleSheet.absoluteFill}>
        <Spinning size={SIZE} turn={TURN_MS}>
          <Drawing {...circleBlurBg} />
        </Spinning>
      </View>
    </View>
  );
}

/**
 * On a width of 375 the circle stands 57.2 above its parent and 78 beyond its right edge.
 */
const styles = StyleSheet.create({
  place: { position: 'absolute', top: -0.22 * SIZE, right: -0.3 * SIZE, width: SIZE, height: SIZE, pointerEvents: 'none' },
});
