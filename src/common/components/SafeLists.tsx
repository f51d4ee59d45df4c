/*
 * Wraps the three scrolling lists of React Native so that their content keeps clear of the notch
 * and the lower edge. `SafeSpace` measures where its container stands in the window, turns that
 * into two spacers and hands them to a render function. The scroll view places them around its
 * children; the other two lists join them with their header and footer. The spacers scroll along
 * with the content, and the list itself keeps its full size.
 */
import {
  isValidElement,
  useRef,
  useState,
  type ComponentPropsWithRef,
  type ComponentType,
  type ReactElement,
  type Ref,
} from 'react';
import {
  FlatList,
  ScrollView,
  SectionList,
  StyleSheet,
  View,
  type FlatListProps,
  type SectionListProps,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { DeviceHeight } from './deviceSize';
import { dangerPaddings } from './notch';
import { isiPhoneX } from './safeArea';

type Part = ReactElement | null;

interface SafeSpaceProps {
  style?: StyleProp<ViewStyle>;
  horizontal?: boolean | null;
  /** Draws the list, given what belongs above and below its content: nothing on a phone without a notch. */
  children: (top: Part, bottom: Part) => ReactElement;
}

function SafeSpace({ style, horizontal, children }: SafeSpaceProps) {
  const container = useRef<View>(null);
  // Starts at zero, so the first drawing has no spacers; they come with a second one after the
  // measurement.
  const [paddings, setPaddings] = useState({ top: 0, bottom: 0 });
  // The spacers take over the list's background colour, so they look like part of it. Without a
  // style there is nothing to flatten, hence the empty object.
  const { backgroundColor } = StyleSheet.flatten(style) ?? {};

  // Runs on each layout of the container, on phones with a notch only. An answer of four zeros
  // counts as not laid out yet and leaves the last paddings as they are. The spacers lie inside
  // the scrolling content, so adding them does not resize the container that is measured.
  function measure() {
    container.current?.measureInWindow((x, y, width, height) => {
      const isLaidOut = [x, y, width, height].some(Boolean);
      if (isLaidOut) setPaddings(dangerPaddings({ y, height }, DeviceHeight));
    });
  }

  // A horizontal list gets none, since a spacer with a height would land beside its items instead
  // of above or below them.
  const spacer = (height: number) => (height > 0 && !horizontal ? <View style={{ height, backgroundColor }} /> : null);
  return (
    <View ref={container} style={styles.container} pointerEvents="box-none" onLayout={isiPhoneX ? measure : undefined}>
      {children(spacer(paddings.top), spacer(paddings.bottom))}
    </View>
  );
}

/** Two things at one end of a list, which takes elements and components alike. */
function join(First: ComponentType | Part | undefined, Second: ComponentType | Part | undefined) {
  // With one side absent the other is passed on as it is, without an extra view around it. With
  // neither, the list gets an empty value and draws nothing there.
  if (!First || !Second) return First || Second;
  return (
    <View>
      {isValidElement(First) ? First : <First />}
      {isValidElement(Second) ? Second : <Second />}
    </View>
  );
}

export const SafeScrollView = ({ children, ...props }: ComponentPropsWithRef<typeof ScrollView>) => (
  <SafeSpace style={props.style} horizontal={props.horizontal}>
    {(top, bottom) => (
      <ScrollView {...props}>
        {top}
        {children}
        {bottom}
      </ScrollView>
    )}
  </SafeSpace>
);

/**
 * The order of the arguments matters: the upper spacer goes before the caller's header, the lower
 * one after the footer, so both stay outermost.
 */
export const SafeFlatList = <Item,>(props: FlatListProps<Item> & { ref?: Ref<FlatList<Item>> }) => (
  <SafeSpace style={props.style} horizontal={props.horizontal}>
    {(top, bottom) => (
      <FlatList
        {...props}
        ListHeaderComponent={join(top, props.ListHeaderComponent)}
        ListFooterComponent={join(props.ListFooterComponent, bottom)}
      />
    )}
  </SafeSpace>
);

/**
 * Passes no `horizontal` on, so its spacers depend on the measured paddings alone.
 */
export const SafeSectionList = <Item, Section>(
  props: SectionListProps<Item, Section> & { ref?: Ref<SectionList<Item, Section>> },
) => (
  <SafeSpace style={props.style}>
    {(top, bottom) => (
      <SectionList
        {...props}
        ListHeaderComponent={join(top, props.ListHeaderComponent)}
        ListFooterComponent={join(props.ListFooterComponent, bottom)}
      />
    )}
  </SafeSpace>
);

const styles = StyleSheet.create({ container: { flex: 1, alignSelf: 'stretch' } });
