/*
 * Shows a talk with `LegendList`, starting at the end, and reports when the person scrolls back.
 * `onScroll` keeps `offset` up to date, `onUserScroll` copies it to `start`, and `follow` compares
 * the two.
 */
import { LegendList, type LegendListRef } from '@legendapp/list/react-native';
import { useImperativeHandle, useRef } from 'react';
import { StyleSheet } from 'react-native';

import type { TalkListProps } from './TalkList';

/** In lengths of the visible part. */
const NEAR = 0.2;
const SCROLL_START = 8;

export default function LoadedTalkList(props: TalkListProps<unknown>) {
  const { items, keyOf, renderItem, top, refreshControl, onOldestNear, onScrollBack, ref } = props;
  const list = useRef<LegendListRef>(null);
  const offset = useRef(0);
  /** Where the person began to scroll. The list also moves by itself, as when the keyboard comes up. */
  const start = useRef<number>(null);

  useImperativeHandle(ref, () => ({
    scrollToEnd() {
      // Forgets the person's scroll, so that this movement is not measured against it.
      start.current = null;
      void list.current?.scrollToEnd({ animated: true });
    },
  }));

  function follow(y: number) {
    offset.current = y;
    // Offsets shrink towards older items. With `start` at 500, 493 is still ignored and 492
    // reports. Clearing `start` then keeps it to one report until `onUserScroll` sets it again.
    if (start.current === null || y > start.current - SCROLL_START) return;
    start.current = null;
    onScrollBack?.();
  }

  return (
    <LegendList
      ref={list}
      data={items}
      keyExtractor={keyOf}
      renderItem={({ item }) => renderItem(item)}
      ListHeaderComponent={top}
      refreshControl={refreshControl}
      alignItemsAtEnd
      initialScrollAtEnd
      maintainScrollAtEnd
      maintainVisibleContentPosition
      onStartReached={onOldestNear}
      onStartReachedThreshold={NEAR}
      onUserScroll={() => (start.current = offset.current)}
      onScroll={({ nativeEvent }) => follow(nativeEvent.contentOffset.y)}
      keyboardShouldPersistTaps="handled"
      style={styles.list}
    />
  );
}

const styles = StyleSheet.create({ list: { flex: 1 } });
