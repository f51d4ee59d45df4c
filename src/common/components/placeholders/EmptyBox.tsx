import { StyleSheet, View } from 'react-native';

import { Button } from '../controls/Button';
import { BodyTextV2 } from '../text/typography';
import { useTheme } from '../theme';

/** Says in the place of a list that it holds nothing. */
export function EmptyBox({ text }: { text: string }) {
  const { colors } = useTheme();
  return (
    <View style={[styles.box, { backgroundColor: colors.white10 }]}>
      <BodyTextV2 color="white50">{text}</BodyTextV2>
    </View>
  );
}

/** In the place of a list that did not load. */
export const FailedBox = ({ onRetry }: { onRetry: () => unknown }) => (
  <Button style={styles.retry} onPress={() => void onRetry()}>
    <EmptyBox text="加载失败，点击重试" />
  </Button>
);

const styles = StyleSheet.create({
  retry: { alignItems: 'stretch' },
  box: { alignItems: 'center', justifyContent: 'center', minHeight: 98, padding: 16, borderRadius: 12 },
});
