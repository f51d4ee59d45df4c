import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

import { Title3TextV2 } from '../../../../common/components/text/typography';
import { KeyframeView, type Frame } from '../../../../platform/views/KeyframeView';

const MILLIS = 6000;
const BRIGHT_MS = 3000;

/** Comes and goes gently, in a second each, and stays for another. */
const blink: Frame[] = [
  [0, 0],
  [250, 0.09],
  [500, 0.35],
  [750, 0.61],
  [1000, 0.7],
  [2000, 0.7],
  [2250, 0.61],
  [2500, 0.35],
  [2750, 0.09],
  [3000, 0],
  [MILLIS, 0],
].map(([millis = 0, opacity]) => ({ at: millis / MILLIS, opacity }));

const bright: Frame[] = [
  { at: 0, opacity: 1, scale: 1 },
  { at: 0.1, opacity: 1, scale: 1.2 },
  { at: 0.2, opacity: 1, scale: 1 },
  { at: 1, opacity: 1, scale: 1 },
];

interface SlideDownHintProps {
  /** Somebody has tapped, and wonders. */
  isAsked: boolean;
  onAnswered: () => void;
}

export function SlideDownHint({ isAsked, onAnswered }: SlideDownHintProps) {
  useEffect(() => {
    if (!isAsked) return;
    const timer = setTimeout(onAnswered, BRIGHT_MS);
    return () => clearTimeout(timer);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only the question starts the time
  }, [isAsked]);
  return (
    <KeyframeView key={String(isAsked)} loop={!isAsked} millis={isAsked ? BRIGHT_MS : MILLIS} frames={isAsked ? bright : blink}>
      <Title3TextV2 color={isAsked ? 'green' : 'white'} style={styles.text}>
        下滑启动
      </Title3TextV2>
    </KeyframeView>
  );
}

const styles = StyleSheet.create({ text: { textAlign: 'center' } });
