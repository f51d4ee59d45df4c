import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TalkList } from '../../common/components/talk/TalkList';
import { BodyText } from '../../common/components/text/typography';
import { ExampleButton } from './ExampleButton';

const PAGE = 10;

/** Older ones join by themselves, new ones with the button. */
export function TalkExamples() {
  const [{ first, last }, setRange] = useState({ first: 91, last: 100 });
  const items = Array.from({ length: last - first + 1 }, (_, index) => first + index);
  return (
    <View style={styles.column}>
      <View style={styles.list}>
        <TalkList
          items={items}
          keyOf={String}
          renderItem={(item) => <BodyText style={styles.row}>{`第 ${item} 条消息`}</BodyText>}
          onOldestNear={() => setRange({ first: Math.max(first - PAGE, 1), last })}
        />
      </View>
      <ExampleButton title="新消息" onPress={() => setRange({ first, last: last + 1 })} />
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%', gap: 12 },
  list: { height: 200, borderRadius: 12, overflow: 'hidden', backgroundColor: '#F7F7F7' },
  row: { padding: 12 },
});
