/*
 * Draws a static radial gradient as an SVG and pins it to the upper right corner, where it lets
 * touches through to what lies below.
 */
import { StyleSheet, View } from 'react-native';

import { DeviceWidth } from '../../common/components/edges/deviceSize';
import { Drawing } from '../../platform/views/Drawing';

/**
 * The centre is at 195, 50 in the square of 250 and the radius is 200, so the light has faded out
 * by the left and lower edges.
 */
const BODY = `
<radialGradient id="spectrum-light" cx="78%" cy="20%" r="80%"><stop stop-color="#7FA5FF" stop-opacity=".3"/><stop offset=".45" stop-color="#00DCCA" stop-opacity=".12"/><stop offset="1" stop-color="#131313" stop-opacity="0"/></radialGradient>
<rect width="250" height="250" fill="url(#spectrum-light)"/>`;

/** The light at the upper right of the spectrum. */
export const SpectrumLight = () => (
  <View style={styles.light}>
    <Drawing viewBox="0 0 250 250" body={BODY} />
  </View>
);

const SIZE = DeviceWidth / 1.5;

const styles = StyleSheet.create({
  light: { position: 'absolute', top: 0, right: 0, width: SIZE, height: SIZE, pointerEvents: 'none' },
});
