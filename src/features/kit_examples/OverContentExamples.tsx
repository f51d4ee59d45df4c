/*
 * Shows a popover tied to a button, and a list that gains a row when it is pulled down. The two
 * keep separate state and share only the column.
 */
import { useRef, useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';

import { Popover } from '../../common/components/dialogs/Popover';
import { PullToRefresh } from '../../common/components/lists/PullToRefresh';
import { BodyText } from '../../common/components/text/typography';
import { sleep } from '../../ground/async';
import { ExampleButton } from './ExampleButton';

const FIRST_ROWS = ['第 1 行', '第 2 行', '第 3 行', '第 4 行', '第 5 行', '第 6 行'];

export function OverContentExamples() {
  // The popover takes its place from this view. `collapsable={false}` on it keeps Android from
  // flattening the view away, which would leave nothing to measure.
  const anchor = useRef<View>(null);
  const [isOpen, setIsOpen] = useState(false);
  const [rows, setRows] = useState(FIRST_ROWS);
  const [refreshing, setRefreshing] = useState(false);

  // Spins for 800 ms, then puts a row on top numbered one past the count: six rows gain '第 7 行'.
  // Numbers do not repeat that way, which matters because the text is also the row's key.
  async function refresh() {
    setRefreshing(true);
    await sleep(800);
    setRows([`第 ${rows.length + 1} 行`, ...rows]);
    setRefreshing(false);
  }

  return (
    <View style={styles.column}>
      <View ref={anchor} collapsable={false} style={styles.anchor}>
        <ExampleButton title="气泡" onPress={() => setIsOpen(true)} />
      </View>
      <Popover anchor={anchor} visible={isOpen} onClose={() => setIsOpen(false)}>
        <BodyText color="white">早餐前测量，感觉良好</BodyText>
      </Popover>
      <FlatList
        data={rows}
        keyExtractor={String}
        refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={() => void refresh()} />}
        style={styles.list}
        renderItem={({ item }) => <BodyText style={styles.row}>{item}</BodyText>}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  anchor: { alignSelf: 'flex-start' },
  list: { height: 160, borderRadius: 12, backgroundColor: '#F7F7F7' },
  row: { padding: 12 },
});
