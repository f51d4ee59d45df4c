import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { useTheme } from '../../common/components/theme';
import { GENERAL_NETWORK_DELAY_MS } from '../async';

/** Takes a screen's place while it loads. One that loads fast shows no spinner before. */
export function ScreenLoading() {
  const { colors } = useTheme();
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setIsSlow(true), GENERAL_NETWORK_DELAY_MS);
    return () => clearTimeout(timer);
  }, []);
  return isSlow && <ActivityIndicator accessibilityLabel="加载中" color={colors.main} size="large" style={styles.spinner} />;
}

const styles = StyleSheet.create({ spinner: { flex: 1 } });
