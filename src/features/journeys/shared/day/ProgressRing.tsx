import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../../platform/views/Drawing';
import { KeyframeView } from '../../../../platform/views/KeyframeView';

const arc = (sweep: 0 | 1) => (
  <Drawing
    viewBox="0 0 45 45"
    body={`<path d="M22.500 2.500a20 20 0 0 ${sweep} 0 40" fill="none" stroke="#00DCCA" stroke-width="3"/>`}
  />
);
const turn = (from: number, to: number) => [
  { at: 0, rotate: 0 },
  { at: from, rotate: 0 },
  { at: to, rotate: 180 },
  { at: 1, rotate: 180 },
];
// Each half of the ring turns into sight from behind the other.
const firstHalf = turn(0, 0.5);
const secondHalf = turn(0.5, 1);

interface ProgressRingProps {
  /** From 0 to 1. */
  value: number;
  size: number;
  /** How long it takes to fill that far. */
  millis: number;
  /** Stands in its middle. */
  children: ReactNode;
}

/** Fills when it comes up, and anew with another value. */
export function ProgressRing({ value, size, millis, children }: ProgressRingProps) {
  const whole = { position: 'absolute', top: 0, width: size, height: size } as const;
  const half = { position: 'absolute', top: 0, width: size / 2, height: size, overflow: 'hidden' } as const;
  return (
    <View style={[styles.ring, { width: size, height: size, borderRadius: size / 2 }]}>
      {/* The edges of a half that has nothing to show yet could be seen. */}
      {value > 0 && (
        <View style={[half, { left: size / 2 }]}>
          <KeyframeView frames={firstHalf} millis={millis} to={value} style={[whole, { left: -size / 2 }]}>
            {arc(0)}
          </KeyframeView>
        </View>
      )}
      {value > 0.5 && (
        <View style={[half, { left: 0 }]}>
          <KeyframeView frames={secondHalf} millis={millis} to={value} style={[whole, { left: 0 }]}>
            {arc(1)}
          </KeyframeView>
        </View>
      )}
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  ring: { alignItems: 'center', justifyContent: 'center', backgroundColor: 'rgba(0,220,202,0.1)' },
});
