import { Footnote1TextV2 } from '../../../../common/components/typography';
import { KeyframeView, type Frame } from '../../../../platform/views/KeyframeView';

const MILLIS = 6000;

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

export const SlideDownHint = () => (
  <KeyframeView loop millis={MILLIS} frames={blink}>
    <Footnote1TextV2 color="white">下滑启动</Footnote1TextV2>
  </KeyframeView>
);
