import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../../platform/views/Drawing';

/** Lies across the top, behind the header and the reports. */
export function HomeGround() {
  const sky = useId();
  return (
    <View style={styles.ground}>
      <Drawing
        viewBox="0 0 375 300"
        body={`
<linearGradient id="${sky}" x2="0" y2="1"><stop stop-color="#bfeeea"/><stop offset="1" stop-color="#f7f7f7"/></linearGradient>
<path fill="url(#${sky})" d="M0 0h375v300H0z"/>
<g fill="#fff" fill-opacity=".35"><circle cx="318" cy="54" r="86"/><circle cx="36" cy="120" r="52"/></g>`}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, width: '100%', aspectRatio: 375 / 300, pointerEvents: 'none' },
});
