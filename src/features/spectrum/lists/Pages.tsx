import { Children, useLayoutEffect, useRef, useState, type ReactNode } from 'react';
import { ScrollView, useWindowDimensions, View, type NativeScrollEvent, type NativeSyntheticEvent } from 'react-native';

interface PagesProps {
  index: number;
  /** The person, or a new `index`, has brought this page to the front. */
  onSnapToItem: (page: number) => void;
  children: ReactNode;
}

/** Pages of the window's width, side by side. */
export function Pages({ index, onSnapToItem, children }: PagesProps) {
  const { width } = useWindowDimensions();
  const pages = Children.toArray(children);
  const view = useRef<ScrollView>(null);
  const front = useRef<number>(undefined);
  /** Where it scrolls by itself. The pages on the way are nobody's choice. */
  const goal = useRef<number>(undefined);

  const [start] = useState({ x: index * width, y: 0 });

  useLayoutEffect(() => {
    if (index === (goal.current ?? front.current)) return;
    const isFirst = front.current === undefined;
    if (isFirst) front.current = index;
    else goal.current = index;
    view.current?.scrollTo({ x: index * width, animated: !isFirst });
  }, [index, width]);

  function follow({ nativeEvent }: NativeSyntheticEvent<NativeScrollEvent>) {
    // A browser tells of the end of a scroll later on, when the pages can be gone and seem to be at their start.
    if (!view.current) return;
    const page = Math.min(Math.max(Math.round(nativeEvent.contentOffset.x / width), 0), pages.length - 1);
    if (goal.current !== undefined && page !== goal.current) return;
    goal.current = undefined;
    if (page === front.current) return;
    front.current = page;
    onSnapToItem(page);
  }

  return (
    <ScrollView
      ref={view}
      horizontal
      pagingEnabled
      showsHorizontalScrollIndicator={false}
      // For a phone, where the effect comes too early. A browser knows no such thing.
      contentOffset={start}
      scrollEventThrottle={16}
      onTouchStart={() => (goal.current = undefined)}
      onScroll={follow}
    >
      {pages.map((page, place) => (
        // A browser's page is as tall as its content unless it may shrink, and what it holds would not scroll.
        <View key={place} style={{ width, flexShrink: 1 }} aria-hidden={place !== index}>
          {page}
        </View>
      ))}
    </ScrollView>
  );
}
