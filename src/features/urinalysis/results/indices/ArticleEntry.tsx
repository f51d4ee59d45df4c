import openBook from '@iconify-icons/fluent-emoji-flat/open-book';
import { StyleSheet, View } from 'react-native';

import { Button } from '../../../../common/components/controls/Button';
import { Footnote1TextV2, Title2TextV2, Title3TextV2 } from '../../../../common/components/text/typography';
import { useTheme } from '../../../../common/components/theme';
import { Drawing } from '../../../../platform/views/Drawing';

/** Leads to what an index means. */
export function ArticleEntry({ name, onPress }: { name: string; onPress: () => void }) {
  const { colors } = useTheme();
  return (
    <View style={styles.block}>
      <Title2TextV2 accessibilityRole="header">推荐阅读</Title2TextV2>
      <Button style={styles.entry} onPress={onPress}>
        <View style={[styles.tile, { backgroundColor: colors.urineGround }]}>
          <Drawing body={openBook.body} viewBox="-5 -5 42 42" />
        </View>
        <View style={styles.text}>
          <Title3TextV2>{`什么是${name}?`}</Title3TextV2>
          <Footnote1TextV2 color="gray70">朔川医生</Footnote1TextV2>
        </View>
      </Button>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { marginTop: 32, paddingHorizontal: 16, gap: 12 },
  entry: { flexDirection: 'row', justifyContent: 'flex-start', gap: 16 },
  tile: { width: 64, height: 64, borderRadius: 12, overflow: 'hidden' },
  text: { flex: 1, gap: 4 },
});
