import { StyleSheet, View } from 'react-native';

import { CaptionText } from '../../../../common/components/typography';
import { Drawing } from '../../../../platform/views/Drawing';
import { KeyframeView } from '../../../../platform/views/KeyframeView';

const SIZE = 45;
const FILL_MS = 2000;
const COLOR = '#00DCCA';

const arc = (sweep: 0 | 1) => (
  <Drawing
    viewBox="0 0 45 45"
    body={`<path d="M22.500 2.500a20 20 0 0 ${sweep} 0 40" fill="none" stroke="${COLOR}" stroke-width="3"/>`}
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
  /** From 0 to 1. Later changes leave the ring as it is. */
  value: number;
  text: string;
}

/** Fills when it comes up. */
export const ProgressRing = ({ value, text }: ProgressRingProps) => (
  <View style={styles.ring}>
    <View style={[styles.half, styles.right]}>
      <KeyframeView frames={firstHalf} millis={FILL_MS} to={value} style={[styles.whole, styles.fromRight]}>
        {arc(0)}
      </KeyframeView>
    </View>
    <View style={styles.half}>
      <KeyframeView frames={secondHalf} millis={FILL_MS} to={value} style={styles.whole}>
        {arc(1)}
      </KeyframeView>
    </View>
    <CaptionText color={COLOR} style={styles.text}>
      {text}
    </CaptionText>
  </View>
);

const styles = StyleSheet.create({
  ring: {
    alignItems: 'center',
    justifyContent: 'center',
    width: SIZE,
    height: SIZE,
    borderRadius: SIZE / 2,
    backgroundColor: 'rgba(0,220,202,0.1)',
  },
  half: { position: 'absolute', top: 0, left: 0, width: SIZE / 2, height: SIZE, overflow: 'hidden' },
  right: { left: SIZE / 2 },
  whole: { position: 'absolute', top: 0, left: 0, width: SIZE, height: SIZE },
  fromRight: { left: -SIZE / 2 },
  text: { fontSize: 10, fontWeight: '600' },
});
