/*
 * Thanks the person and counts down the seconds until the screen closes. The count is only for
 * show: the form screen closes itself with its own timer.
 */
import heartHands from '@iconify-icons/fluent-emoji-flat/heart-hands';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import sun from '@iconify-icons/fluent-emoji-flat/sun';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { BodyTextV2, HeadlineTextV2, HeadTextV2 } from '../../../common/components/text/typography';
import { Scene } from '../../../common/img/Scene';

/** Shows when the last question is answered, until the screen goes by itself. */
export function ThankYou() {
  // Has to match THANKS_MS in the form screen, 3000 ms there and 3 here.
  const [seconds, setSeconds] = useState(3);
  useEffect(() => {
    // Each change of the count sets one new timer, so it runs 3, 2, 1, 0 and stops. The cleanup
    // drops a timer that is still waiting when the view goes away.
    if (!seconds) return;
    const timer = setTimeout(() => setSeconds(seconds - 1), 1000);
    return () => clearTimeout(timer);
  }, [seconds]);

  return (
    <View accessibilityLiveRegion="polite" style={styles.thanks}>
      <Scene hue={178} main={heartHands} companions={[sparkles, sun]} />
      <HeadlineTextV2 style={styles.title}>感谢你的回答</HeadlineTextV2>
      <HeadTextV2 color="gray70">风险评估马上更新</HeadTextV2>
      <BodyTextV2 color="gray50">{seconds}秒后返回...</BodyTextV2>
    </View>
  );
}

const styles = StyleSheet.create({
  thanks: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 8 },
  title: { marginTop: 24 },
});
