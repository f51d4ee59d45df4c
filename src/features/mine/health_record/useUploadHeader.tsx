import { useLayoutEffect } from 'react';
import { StyleSheet } from 'react-native';

import { Button } from '../../../common/components/controls/Button';
import { IconNames } from '../../../common/components/icons/Icon';
import { Title3Text } from '../../../common/components/text/typography';
import { useTheme } from '../../../common/components/theme';
import { NavigationIconButton } from '../../../navigation/headerButtons';
import type { Navigation } from '../../../navigation/routeTypes';
import { useLatest } from '../../../platform/views/useLatest';

/** The header of the upload: the way back, which can ask first, and the button that sends everything. */
export function useUploadHeader(navigation: Navigation, steps: { leave: () => void; publish: () => void }) {
  const { colors } = useTheme();
  const latest = useLatest(steps);
  useLayoutEffect(() => {
    navigation.setOptions({
      headerLeft: () => (
        <NavigationIconButton left icon={IconNames.BACKWARD} accessibilityLabel="返回" onPress={() => latest.current.leave()} />
      ),
      headerRight: () => (
        <Button hitSlop={8} style={[styles.publish, { backgroundColor: colors.main }]} onPress={() => latest.current.publish()}>
          <Title3Text color="white" style={styles.publishText}>
            上传
          </Title3Text>
        </Button>
      ),
    });
  }, [navigation, colors, latest]);
}

const styles = StyleSheet.create({
  publish: { marginRight: 16, paddingHorizontal: 18, minHeight: 34, borderRadius: 17 },
  publishText: { fontWeight: '600' },
});
