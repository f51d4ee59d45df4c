/*
 * Keeps scrolled content clear of the screen's dangerous edges by measuring where the list really
 * stands. The first drawing has no spacers; after layout, `measure` turns the place in the window
 * into paddings, and the next drawing hands them to `children` as views. They lie inside the
 * scrolled content, so they leave the container's own size alone.
 */
import { useRef, useState, type ComponentPropsWithRef, type ReactElement } from 'react';
import { ScrollView, StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { DeviceHeight } from '../edges/deviceSize';
import { dangerPaddings } from '../edges/notch';
import { isiPhoneX } from '../edges/safeArea';

export type Part = ReactElement | null;

interface SafeSpaceProps {
  style?: StyleProp<ViewStyle>;
  horizontal?: boolean | null;
  /** Draws the list, given what belongs above and below its content: nothing on a phone without a notch. */
  children: (top: Part, bottom: Part) => ReactElement;
}

export function SafeSpace({ style, horizontal, children }: SafeSpaceProps) {
  const container = useRef<View>(null);
  const [paddings, setPaddings] = useState({ top: 0, bottom: 0 });
  // The spacers take the list's background, so that they look like part of it. Flattening a
  // missing style gives undefined, hence the empty object.
  const { backgroundColor } = StyleSheet.flatten(style) ?? {};

  function measure() {
    container.current?.measureInWindow((x, y, width, height) => {
      // Four zeros count as not laid out yet and leave the paddings alone; a view at 0, 0 that has
      // a width does count.
      const isLaidOut = [x, y, width, height].some(Boolean);
      if (isLaidOut) setPaddings(dangerPaddings({ y, height }, DeviceHeight));
    });
  }

  const spacer = (height: number) => (height > 0 && !horizontal ? <View style={{ height, backgroundColor }} /> : null);
  // Without `onLayout` the paddings stay 0 and both parts null. `box-none` keeps this wrapper from
  // catching touches itself, while the list in it still gets them.
  return (
    <View ref={container} style={styles.container} pointerEvents="box-none" onLayout={isiPhoneX ? measure : undefined}>
      {children(spacer(paddings.top), spacer(paddings.bottom))}
    </View>
  );
}

export const SafeScrollView = ({ children, ...props }: ComponentPropsWithRef<typeof ScrollView>) => (
  <SafeSpace style={props.style} horizontal={props.horizontal}>
    {(top, bottom) => (
      // Else the first tap on a sheet that belongs to its content would only close the keyboard.
      <ScrollView keyboardShouldPersistTaps="handled" {...props}>
        {top}
        {children}
        {bottom}
      </ScrollView>
    )}
  </SafeSpace>
);

const styles = StyleSheet.create({ container: { flex: 1, alignSelf: 'stretch' } });
