import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Title4Text } from '../../common/components/text/typography';
import type { ToiletTestTask } from './ToiletTestTask';

const chips = {
  success: { text: '成功', color: '#12875B' },
  error: { text: '错误', color: '#D23F3C' },
  init: { text: '未开始', color: '#73778A' },
  unfinished: { text: '未完成', color: '#73778A' },
};

/** How a test stands, or all tests of a toilet. */
export function StatusChip({ status }: { status: ToiletTestTask['status'] }) {
  if (status === 'running')
    return <ActivityIndicator accessibilityLabel="正在测试" size="small" color="gray" style={styles.activity} />;
  const { text, color } = chips[status];
  return (
    <View style={[styles.chip, { backgroundColor: color }]}>
      <Title4Text color="white" style={styles.text}>
        {text}
      </Title4Text>
    </View>
  );
}

const styles = StyleSheet.create({
  // As high as the chips, so that nothing moves when a test begins.
  activity: { height: 28, paddingHorizontal: 12 },
  chip: { justifyContent: 'center', height: 28, paddingHorizontal: 12, borderRadius: 14 },
  text: { fontWeight: 'bold' },
});
