/*
 * Fills the top of the talk with a spinner while older messages load, and with a button to retry
 * when that has failed. It observes the page's progress, so the rest of the chat need not render
 * again for it.
 */
import { observer } from 'mobx-react-lite';
import { ActivityIndicator, StyleSheet, View } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { BodyTextV2 } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import type { Loadable } from '../../../ground/Loadable';

/** How the messages before the oldest one come along. */
export const OlderPage = observer(function OlderPage({ page, onRetry }: { page: Loadable<unknown>; onRetry: () => void }) {
  const { colors } = useTheme();
  return (
    <View style={styles.page}>
      {page.progress === 'loading' && <ActivityIndicator color={colors.gray35} />}
      {page.progress === 'failed' && (
        <Button onPress={onRetry}>
          <BodyTextV2 color="gray70">加载失败，点击重试</BodyTextV2>
        </Button>
      )}
    </View>
  );
});

/**
 * The height is fixed, so the messages below do not jump as spinner, button and blank space take
 * turns.
 */
const styles = StyleSheet.create({ page: { justifyContent: 'center', height: 48 } });
