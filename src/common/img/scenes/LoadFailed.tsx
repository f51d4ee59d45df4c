/*
 * Draws a cloud above a loose, tilted plug on a disc, in a fixed square of 160. `dark` changes
 * just the disc and the strength of the shadow, from .1 to .35, as a faint one would vanish on a
 * dark ground.
 */
import cloud from '@iconify-icons/fluent-emoji-flat/cloud';
import plug from '@iconify-icons/fluent-emoji-flat/electric-plug';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** A cloud that nothing is plugged into. */
export const LoadFailed = ({ dark }: { dark: boolean }) => (
  <View style={styles.picture}>
    <Drawing
      viewBox="0 0 160 160"
      body={`
<circle cx="80" cy="80" r="72" fill="${dark ? '#22302F' : '#EAF7F6'}"/>
<ellipse cx="80" cy="139" rx="34" ry="4" fill="#000" fill-opacity="${dark ? '.35' : '.1'}"/>
<g transform="translate(37 16) scale(2.7)">${cloud.body}</g>
<g transform="translate(54 86) rotate(14 24 24) scale(1.6)">${plug.body}</g>`}
    />
  </View>
);

const styles = StyleSheet.create({ picture: { width: 160, height: 160 } });
