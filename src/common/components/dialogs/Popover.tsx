import { useLayoutEffect, useState, type ReactNode, type RefObject } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { ModalLayer } from '../../../platform/views/ModalLayer';
import { TapsAround } from '../gestures/TapsAround';
import { useTheme } from '../theme';

interface PopoverProps {
  /** The view that it points at. */
  anchor: RefObject<View | null>;
  visible: boolean;
  /** Something else was touched, or the back button pressed. */
  onClose: () => void;
  children: ReactNode;
}

const GAP = 8;
const EDGE = 16;
const ARROW = 10;
/** With less room above the anchor it comes below. */
const ROOM = 120;

/** A small bubble above a view. */
export const Popover = ({ visible, ...props }: PopoverProps) => (visible ? <Bubble {...props} /> : null);

function Bubble({ anchor, onClose, children }: Omit<PopoverProps, 'visible'>) {
  const { colors } = useTheme();
  const screen = useWindowDimensions();
  const [place, setPlace] = useState<{ top: number; bottom: number; middle: number } | null>(null);

  useLayoutEffect(() => {
    anchor.current?.measureInWindow((x, y, width, height) => setPlace({ top: y, bottom: y + height, middle: x + width / 2 }));
  }, [anchor]);

  if (!place) return null;
  const isAbove = place.top >= ROOM;
  const side = isAbove ? { bottom: screen.height - place.top + GAP } : { top: place.bottom + GAP };
  const maxHeight = (isAbove ? place.top : screen.height - place.bottom) - GAP - EDGE;
  const third = Math.min(Math.floor((place.middle / screen.width) * 3), 2);
  const alignItems = (['flex-start', 'center', 'flex-end'] as const)[third];
  return (
    <ModalLayer visible onRequestClose={onClose}>
      <TapsAround onPress={onClose} />
      <View style={[styles.line, side, { alignItems }]}>
        <ScrollView style={[styles.bubble, { maxHeight, backgroundColor: colors.dark }]} contentContainerStyle={styles.content}>
          {children}
        </ScrollView>
        <View
          style={[
            styles.arrow,
            { left: place.middle - EDGE - ARROW / 2, backgroundColor: colors.dark },
            isAbove ? { bottom: -ARROW / 2 } : { top: -ARROW / 2 },
          ]}
        />
      </View>
    </ModalLayer>
  );
}

const styles = StyleSheet.create({
  line: { position: 'absolute', left: EDGE, right: EDGE, pointerEvents: 'box-none' },
  bubble: { flexGrow: 0, maxWidth: 280, borderRadius: 12 },
  content: { paddingVertical: 12, paddingHorizontal: 16 },
  arrow: { position: 'absolute', width: ARROW, height: ARROW, transform: [{ rotate: '45deg' }] },
});
