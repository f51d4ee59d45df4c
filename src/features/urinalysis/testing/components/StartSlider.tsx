import { useEffect, useState, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { draggedUpAndDown } from '../../../../common/components/gestures/dragUpAndDown';
import { Icon, type IconName } from '../../../../common/components/icons/Icon';
import { CaptionTextV2, Footnote1TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { KeyframeView, type Frame } from '../../../../platform/views/KeyframeView';
import { MovingView } from '../../../../platform/views/Motion';
import { useLatest } from '../../../../platform/views/useLatest';
import { SlideDownHint } from './SlideDownHint';
import { HOLD_MS, SliderMotion, type SliderState } from './SliderMotion';
import { HEIGHT, WIDTH } from './ToiletIllustration';

export const GAP = 12;
export const CARD_WIDTH = (WIDTH - GAP) / 2;
const SLIDER_WIDTH = CARD_WIDTH - 2 * GAP;
const SLIDER_HEIGHT = (SLIDER_WIDTH * 136) / 142;
const TRAVEL = HEIGHT - 2 * GAP - SLIDER_HEIGHT;

interface StartSliderProps {
  icon: IconName;
  title: string;
  disabled: boolean;
  /** Says in a word why it is. */
  disabledInfo?: string;
  /** The slider comes back up when this has settled. */
  onStart: () => Promise<unknown>;
  /** Stands below it, and gives way as it comes down. */
  children?: ReactNode;
}

/** Has to be pulled all the way down and held there, so that nobody starts a test by accident. */
export function StartSlider({ icon, title, disabled, disabledInfo, onStart, children }: StartSliderProps) {
  const { colors } = useTheme();
  const [state, setState] = useState<SliderState>('sliding');
  const [isAsked, setAsked] = useState(false);
  const start = useLatest(onStart);
  const [motion] = useState(
    () =>
      new SliderMotion({
        travel: TRAVEL,
        onState: setState,
        onStart: () => start.current(),
        onInVain: () => setAsked(true),
      }),
  );

  useEffect(() => {
    motion.isDisabled = disabled;
    if (disabled) void motion.springBack();
  }, [motion, disabled]);

  return (
    <>
      <MovingView motion={motion.below} style={styles.below}>
        {!disabled && <SlideDownHint isAsked={isAsked} onAnswered={() => setAsked(false)} />}
        {children}
      </MovingView>
      <MovingView
        {...motion.handlers}
        motion={motion.place}
        accessible
        role="button"
        aria-disabled={disabled}
        {...withoutPulling(motion)}
        tabIndex={disabled ? -1 : 0}
        style={[styles.slider, draggedUpAndDown]}
      >
        <View style={[styles.face, disabled && styles.disabled]}>
          <Icon icon={icon} size={24} color="white" />
          <Title3TextV2 color="white" style={styles.title}>
            {title}
          </Title3TextV2>
          <View style={[styles.handle, { backgroundColor: colors.white30 }]} />
        </View>
        {disabled && disabledInfo && (
          <CaptionTextV2 color="white" style={[styles.badge, { backgroundColor: colors.cardButton }]}>
            {disabledInfo}
          </CaptionTextV2>
        )}
        <View style={styles.above}>
          {state === 'holding' && <HoldSign />}
          {state === 'toStart' && <Footnote1TextV2 color="green">松手启动</Footnote1TextV2>}
        </View>
      </MovingView>
    </>
  );
}

/** What a screen reader and a keyboard do instead. Taps go nowhere: a click by hand has a count in `detail`. */
const withoutPulling = ({ startAtOnce }: SliderMotion) => ({
  accessibilityActions: [{ name: 'activate' }],
  onAccessibilityAction: startAtOnce,
  onClick: ({ detail }: { detail: number }) => detail === 0 && startAtOnce(),
  // The browser makes clicks of Enter. A key that stays down would start the next test when one is over.
  onKeyDown: (event: KeyboardEvent) => event.key === 'Enter' && event.repeat && event.preventDefault(),
});

const growing: Frame[] = [
  { at: 0, scale: 0 },
  { at: 1, scale: 1 },
];

/** Fills while the slider has to be held. */
function HoldSign() {
  const { colors } = useTheme();
  return (
    <View style={[styles.sign, { borderColor: colors.green }]}>
      <KeyframeView millis={HOLD_MS} frames={growing} style={[styles.filling, { backgroundColor: colors.green }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  slider: { position: 'absolute', top: GAP, left: GAP, width: SLIDER_WIDTH, height: SLIDER_HEIGHT },
  face: { flex: 1, backgroundColor: '#262727', alignItems: 'center', justifyContent: 'center', gap: 8, borderRadius: 8 },
  disabled: { opacity: 0.2 },
  title: { textAlign: 'center' },
  handle: { position: 'absolute', bottom: 10, width: 24, height: 4, borderRadius: 2 },
  badge: { position: 'absolute', top: 8, right: 8, paddingHorizontal: 6, borderRadius: 8 },
  above: { position: 'absolute', left: 0, right: 0, bottom: '100%', alignItems: 'center', marginBottom: 12 },
  below: { alignItems: 'center', gap: 4, paddingTop: GAP + SLIDER_HEIGHT + 8 },
  sign: { width: 20, height: 20, padding: 2, borderWidth: 2, borderRadius: 10 },
  filling: { flex: 1, borderRadius: 6 },
});
