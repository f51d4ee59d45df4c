/*
 * Draws a row of segments as a radio group and fills the selected one with the tint. It keeps no
 * selection of its own: a press reports an index, and the fill moves when the caller passes that
 * index back.
 */
import type { ComponentType } from 'react';
import { Pressable, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import * as kitTexts from '../text/typography';

interface SegmentedControlProps {
  values?: readonly string[];
  selectedIndex?: number;
  onIndexChange?: (index: number) => void;
  tintColor?: string;
  containerStyle?: StyleProp<ViewStyle>;
  segmentStyle?: StyleProp<ViewStyle>;
  /** The kit's text component for the labels. */
  textCompName?: string;
}

export function SegmentedControl({
  values = [],
  selectedIndex,
  onIndexChange,
  tintColor = 'grey',
  containerStyle,
  segmentStyle,
  textCompName = 'Title4TextV2',
}: SegmentedControlProps) {
  // Finds the label's component by its export name; a name that typography does not export falls
  // back to Title4TextV2.
  const Label =
    (kitTexts as Record<string, ComponentType<{ color?: string; children: string }>>)[textCompName] ?? kitTexts.Title4TextV2;
  // Lies under the white segments too, so a pressed one, at opacity 0.8, lets the tint show
  // through.
  const tint = { backgroundColor: tintColor, borderColor: tintColor };

  return (
    <View role="radiogroup" style={[styles.container, tint, containerStyle]}>
      {values.map((value, index) => {
        const selected = index === selectedIndex;
        // The tint follows `segmentStyle`, so a background given there shows only on segments that
        // are not selected. The selected one has no press handler and never reports its index
        // again.
        return (
          <Pressable
            key={index}
            role="radio"
            aria-checked={selected}
            style={({ pressed }) => [
              styles.segment,
              segmentStyle,
              selected && { backgroundColor: tintColor },
              pressed && !selected && styles.pressed,
            ]}
            onPress={selected ? undefined : () => onIndexChange?.(index)}
          >
            <Label color={selected ? 'white' : tintColor}>{value}</Label>
          </Pressable>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flexDirection: 'row', alignSelf: 'center', height: 28, borderRadius: 5, borderWidth: 1, overflow: 'hidden' },
  segment: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: 'white' },
  pressed: { opacity: 0.8 },
});
