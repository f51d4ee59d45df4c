import { useEffect, useRef, useState, type ReactNode } from 'react';
import { StyleSheet, useWindowDimensions, type StyleProp, type ViewStyle } from 'react-native';

import { ModalLayer } from '../../../platform/views/ModalLayer';
import { Motion, MovingView } from '../../../platform/views/Motion';
import { useBottomEdge } from '../edges/bottomEdge';
import { DeviceHeight } from '../edges/deviceSize';
import { TapsAround } from '../gestures/TapsAround';
import { useTheme } from '../theme';

const RISE_MS = 300;
/** Lies below the edge of the screen, and fills the gap when the sheet is pulled up. */
export const SPACER = 72;
/** What stays free above a sheet that has much to show. */
const TOP_GAP = 56;

interface RisingSheetProps {
  isOpen: boolean;
  /** Moves the sheet: 0 is its place while it is open, and its height without the spacer takes it out of sight. */
  motion: Motion;
  maskOpacity: number;
  onMaskPress?: () => void;
  onBack?: () => void;
  /** Called with the height that can be seen, at each change. */
  onHeight?: (height: number) => void;
  /** It has sunk again: the owner takes it away. */
  onGone: () => void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** What comes up from the bottom edge over a dimmed screen, and goes down again when `isOpen` turns false. */
export function RisingSheet({ isOpen, motion, maskOpacity, onGone, onHeight, style, children, ...props }: RisingSheetProps) {
  const { colors } = useTheme();
  const [height, setHeight] = useState(0);
  const [mask] = useState(() => new Motion({ opacity: 0 }));
  const edge = useBottomEdge();
  const maxHeight = useWindowDimensions().height - TOP_GAP + SPACER;
  const isMeasured = height > 0;
  const wasMeasured = useRef(false);

  useEffect(() => {
    if (!isMeasured) return; // how far to move is not known yet
    let isCurrent = true;
    const moves = [
      mask.glideTo({ opacity: isOpen ? maskOpacity : 0 }, RISE_MS),
      motion.glideTo({ translateY: isOpen ? 0 : height }, RISE_MS),
    ];
    void Promise.all(moves).then(() => !isOpen && isCurrent && onGone());
    return () => void (isCurrent = false);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- only these start a movement
  }, [isOpen, isMeasured]);

  function measure(fullHeight: number) {
    // What comes while it opens can change the height again before the first one is drawn. By then it rises.
    if (!wasMeasured.current) motion.moveTo({ translateY: fullHeight - SPACER });
    wasMeasured.current = true;
    setHeight(fullHeight - SPACER);
    onHeight?.(fullHeight - SPACER);
  }

  return (
    <ModalLayer visible onRequestClose={props.onBack}>
      <MovingView motion={mask} style={[StyleSheet.absoluteFill, { backgroundColor: colors.gray }]}>
        <TapsAround onPress={props.onMaskPress} />
      </MovingView>
      <MovingView
        motion={motion}
        style={[
          styles.sheet,
          { maxHeight, backgroundColor: colors.white },
          style,
          styles.place,
          { paddingBottom: SPACER + edge },
        ]}
        onLayout={({ nativeEvent }) => measure(nativeEvent.layout.height)}
      >
        {children}
      </MovingView>
    </ModalLayer>
  );
}

export const belowScreen = () => new Motion({ translateY: DeviceHeight });

const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  place: { position: 'absolute', top: 'auto', bottom: -SPACER, left: 0, right: 0 },
});
