import type { ReactNode } from 'react';
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { MovingView, type Motion } from '../../../platform/views/Motion';
import { TurningView } from '../../../platform/views/Rotation';
import { BLEED, RING_VIEW_BOX } from './light';
import type { RingMotion } from './RingsMotion';

/** The square that a ring is drawn in. What it holds turns with the ring. */
export const RingLayer = ({ motion, children }: { motion: RingMotion; children: ReactNode }) => (
  <MovingView motion={motion.layer} style={styles.layer}>
    <TurningView rotation={motion.rotation} style={styles.layer}>
      {children}
    </TurningView>
  </MovingView>
);

/** A drawing over the whole square. With a motion it fades by itself. */
export function RingDrawing({ body, motion }: { body: string; motion?: Motion }) {
  const drawing = <Drawing viewBox={RING_VIEW_BOX} body={body} />;
  return motion ? (
    <MovingView motion={motion} style={styles.drawing}>
      {drawing}
    </MovingView>
  ) : (
    <View style={styles.drawing}>{drawing}</View>
  );
}

const around = (inset: number): ViewStyle => ({ position: 'absolute', top: inset, left: inset, right: inset, bottom: inset });
const styles = StyleSheet.create({
  layer: { ...around(0), pointerEvents: 'box-none' },
  drawing: { ...around(-BLEED), pointerEvents: 'none' },
});
