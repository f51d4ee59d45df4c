import cloud from '@iconify-icons/fluent-emoji-flat/cloud';
import satelliteAntenna from '@iconify-icons/fluent-emoji-flat/satellite-antenna';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/Drawing';

/** An aerial that hears nothing. */
export const LoadFailed = ({ dark }: { dark: boolean }) => (
  <View style={styles.picture}>
    <Drawing
      viewBox="0 0 160 160"
      body={`
<circle cx="80" cy="80" r="72" fill="${dark ? '#22302F' : '#EAF7F6'}"/>
<ellipse cx="82" cy="128" rx="40" ry="4" fill="#000" fill-opacity="${dark ? '.35' : '.1'}"/>
<g transform="translate(40 45) scale(2.7)">${satelliteAntenna.body}</g>
<g transform="translate(10 22) scale(1.5)" opacity="${dark ? '.8' : '1'}">${cloud.body}</g>`}
    />
  </View>
);

const styles = StyleSheet.create({ picture: { width: 160, height: 160 } });
