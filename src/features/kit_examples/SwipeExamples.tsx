import { StyleSheet, View } from 'react-native';

import { SwipeRow } from '../../common/components/gestures/SwipeRow';
import { BodyTextV2 } from '../../common/components/text/typography';
import { useTheme } from '../../common/components/theme';
import { ExampleButton } from './ExampleButton';
import type { ExamplesProps } from './examples';

export function SwipeExamples({ hud }: ExamplesProps) {
  const { colors } = useTheme();
  const say = (title: string) => hud.current?.show({ title, duration: 1000 });
  return (
    <View style={styles.column}>
      <SwipeRow
        left={<ExampleButton title="置顶" onPress={() => say('置顶')} />}
        right={<ExampleButton title="删除" onPress={() => say('删除')} />}
        onPress={() => say('打开')}
      >
        <View style={[styles.row, { backgroundColor: colors.lightGray }]}>
          <BodyTextV2>向左或向右滑动</BodyTextV2>
        </View>
      </SwipeRow>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { width: '100%' },
  row: { minHeight: 52, justifyContent: 'center', padding: 16 },
});
