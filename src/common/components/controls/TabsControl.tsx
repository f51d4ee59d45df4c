/*
 * Draws a row of text tabs in a horizontal scroll view and marks the selected one with a line.
 * Tabs report their layouts and the scroll view its width; once the width and the selected tab's
 * layout are known, an effect places the line and scrolls if needed. The selection belongs to the
 * caller: a press only reports an index.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  Pressable,
  ScrollView,
  StyleSheet,
  View,
  type LayoutRectangle,
  type StyleProp,
  type ViewStyle,
} from 'react-native';

import { FootnoteText } from '../text/typography';

const LINE_WIDTH = 36;
const SLIDE_MS = 200;

interface TabsControlProps {
  tabs?: readonly string[];
  selectedIndex?: number;
  onIndexChange?: (index: number) => void;
  tintColor?: string;
  style?: StyleProp<ViewStyle>;
}

/** Text tabs with a line that slides under the selected one. Tabs that do not fit are scrolled into view. */
export function TabsControl({ tabs = [], selectedIndex = -1, onIndexChange, tintColor = 'grey', style }: TabsControlProps) {
  const scrollView = useRef<ScrollView>(null);
  // How far the row is scrolled. Only the effect reads it, so a ref will do, and scrolling causes
  // no new draw.
  const offset = useRef(0);
  const isPlaced = useRef(false);
  const [lineLeft] = useState(() => new Animated.Value(0));
  // Layouts by tab index. Tabs report one after another, so each report is merged into the latest
  // state; otherwise those of one batch would overwrite each other.
  const [layouts, setLayouts] = useState<Record<number, LayoutRectangle>>({});
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);

  // Undefined until the tab has been measured, and for an index without a tab, such as the default
  // -1. The line stays hidden meanwhile.
  const selected = layouts[selectedIndex];
  useLayoutEffect(() => {
    if (!selected || !width) return;
    // `x` counts from the tab list, which shares its left edge with the line's parent and the
    // scrolled content, so it serves both as `left` and as a scroll offset.
    const { x: left, width: tabWidth } = selected;
    const right = left + tabWidth;
    // Centres the line under the tab: one at 60 that is 56 wide gives 60 + (56 - 36) / 2 = 70. The
    // native driver cannot animate `left`, a layout property, so it is off.
    Animated.timing(lineLeft, {
      toValue: left + (tabWidth - LINE_WIDTH) / 2,
      // At first it is simply there.
      duration: isPlaced.current ? SLIDE_MS : 0,
      useNativeDriver: false,
    }).start();
    // Set only after the duration above was chosen, so the first placing takes 0 ms and later ones
    // slide.
    isPlaced.current = true;
    // Scrolls no further than needed. In a view 300 wide at offset 0, a tab from 280 to 340
    // scrolls to 340 - 300 = 40, where its right edge meets the view's.
    if (left < offset.current) scrollView.current?.scrollTo({ x: left });
    else if (right > offset.current + width) scrollView.current?.scrollTo({ x: right - width });
  }, [selected, width, lineLeft]);

  return (
    <View style={style}>
      <ScrollView
        ref={scrollView}
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollEnabled={width > 0 && contentWidth > width}
        scrollEventThrottle={16}
        onScroll={({ nativeEvent }) => (offset.current = nativeEvent.contentOffset.x)}
        onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
        onContentSizeChange={setContentWidth}
      >
        <View>
          <View role="tablist" style={styles.tabs}>
            {tabs.map((tab, index) => (
              <Tab
                key={index}
                label={tab}
                selected={index === selectedIndex}
                onPress={() => onIndexChange?.(index)}
                onLayout={(layout) => setLayouts((known) => ({ ...known, [index]: layout }))}
              />
            ))}
          </View>
          <Animated.View
            style={[styles.line, { backgroundColor: tintColor, left: lineLeft }, (!selected || !width) && styles.hidden]}
          />
        </View>
      </ScrollView>
    </View>
  );
}

interface TabProps {
  label: string;
  selected: boolean;
  onPress: () => void;
  onLayout: (layout: LayoutRectangle) => void;
}

const Tab = ({ label, selected, onPress, onLayout }: TabProps) => (
  <Pressable
    role="tab"
    aria-selected={selected}
    style={styles.tab}
    onPress={selected ? undefined : onPress}
    onLayout={({ nativeEvent }) => onLayout(nativeEvent.layout)}
  >
    <FootnoteText color={selected ? 'gray' : 'gray70'} style={selected && styles.selected}>
      {label}
    </FootnoteText>
  </Pressable>
);

const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', paddingHorizontal: 8 },
  tab: { paddingHorizontal: 16, paddingTop: 14, paddingBottom: 10 },
  selected: { fontWeight: '500' },
  line: { width: LINE_WIDTH, height: 2, borderRadius: 1 },
  hidden: { opacity: 0 },
});
