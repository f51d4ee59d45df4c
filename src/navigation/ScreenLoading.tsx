import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadingView } from '../common/components/placeholders/LoadingView';
import { BodyTextV2 } from '../common/components/text/typography';
import { GENERAL_NETWORK_DELAY_MS } from '../ground/async';

const PATIENCE_MS = 10_000;

/** Takes a screen's place while it loads. One that loads fast shows nothing before; one that does not come says what may help. */
export function ScreenLoading() {
  const isSlow = useHasPassed(GENERAL_NETWORK_DELAY_MS);
  const isOverdue = useHasPassed(PATIENCE_MS);
  if (!isSlow) return null;
  return (
    <View style={styles.screen}>
      <LoadingView />
      <View accessibilityLiveRegion="polite" style={styles.hint}>
        {isOverdue && <BodyTextV2 color="gray50">请检查网络是否断开</BodyTextV2>}
      </View>
    </View>
  );
}

function useHasPassed(millis: number) {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPassed(true), millis);
    return () => clearTimeout(timer);
  }, [millis]);
  return hasPassed;
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  hint: { position: 'absolute', top: '58%', alignSelf: 'center' },
});
