/*
 * Shows a horizontal row of tabs and scrolls the selected one towards the middle. Each tab reports
 * its layout, and the list reports its visible and content widths. The effect combines these and
 * runs again when one of them or the selection changes, so the order in which they arrive does not
 * matter.
 */
import { useEffect, useRef, useState, type ComponentType, type ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, type LayoutRectangle, type ScrollViewProps } from 'react-native';

import { BodyTextV2 } from '../../../../common/components/text/typography';

interface TitleProps {
  selected: boolean;
  children: ReactNode;
}

/**
 * The remaining ScrollView props are spread after the built-in ones and override them. Passing
 * onLayout or onContentSizeChange would therefore replace the measuring that the centring depends
 * on.
 */
interface TopTabsProps extends Omit<ScrollViewProps, 'children'> {
  items?: readonly { id: string; title: string }[];
  /** The id of the selected one. */
  current?: string;
  onChange: (id: string) => void;
  TitleComp?: ComponentType<TitleProps>;
  /** Stands there as selected when there is nothing to choose from. */
  emptyTitle?: string;
  spacing?: number;
}

const PlainTitle = ({ children }: TitleProps) => <BodyTextV2>{children}</BodyTextV2>;

/** Things to choose from, side by side. The chosen one comes to the middle, as far as the others reach. */
export function TopTabs({
  items = [],
  current,
  onChange,
  TitleComp = PlainTitle,
  emptyTitle = '无数据',
  spacing = 20,
  contentContainerStyle,
  ...list
}: TopTabsProps) {
  const scrollView = useRef<ScrollView>(null);
  const [layouts, setLayouts] = useState<Record<string, LayoutRectangle>>({});
  const [width, setWidth] = useState(0);
  const [contentWidth, setContentWidth] = useState(0);

  const chosen = layouts[current ?? ''];
  useEffect(() => {
    // There is nothing to scroll to until both the selected tab and the list have been measured.
    if (!chosen || !width) return;
    const centred = chosen.x + (chosen.width - width) / 2;
    // With a width of 300 and a content width of 500, a tab at 200 that is 80 wide scrolls to 90.
    // One at 420 would need 310 and stops at 200. Taking the maximum with 0 last also covers
    // content narrower than the list, where the upper limit is negative.
    scrollView.current?.scrollTo({ x: Math.max(0, Math.min(centred, contentWidth - width)) });
  }, [chosen, width, contentWidth]);

  return (
    <ScrollView
      ref={scrollView}
      horizontal
      role="tablist"
      showsHorizontalScrollIndicator={false}
      decelerationRate="fast"
      scrollEnabled={items.length > 0}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
      onContentSizeChange={setContentWidth}
      {...list}
      contentContainerStyle={[{ gap: spacing }, styles.row, contentContainerStyle]}
    >
      {items.map(({ id, title }) => (
        <Pressable
          key={id}
          role="tab"
          aria-selected={id === current}
          onPress={() => onChange(id)}
          onLayout={({ nativeEvent: { layout } }) => setLayouts((known) => ({ ...known, [id]: layout }))}
        >
          <TitleComp selected={id === current}>{title}</TitleComp>
        </Pressable>
      ))}
      {!items.length && <TitleComp selected>{emptyTitle}</TitleComp>}
    </ScrollView>
  );
}

const styles = StyleSheet.create({ row: { alignItems: 'center' } });
