/*
 * Draws a fingerprint reader with a finger pressing it and a ring spreading from the touch, in an
 * endless loop. The still drawing lies at the bottom, and two keyframe views of equal length move
 * the ring and the finger over it.
 */
import finger from '@iconify-icons/fluent-emoji-flat/backhand-index-pointing-up';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView } from '../../../platform/views/KeyframeView';
import { fingerprintLines } from './fingerprintLines';
import { SIZE } from './shared/moments';

/**
 * Ring and finger must share this length, or they drift apart.
 */
const PRESS_MS = 1800;
/**
 * The finger lands at 0.3 (540 ms), rests until 0.6 (1080 ms) and lifts again. The first and last
 * frames are equal, so the loop has no jump.
 */
const press = [
  { at: 0, scale: 1.2 },
  { at: 0.3, scale: 1 },
  { at: 0.6, scale: 1 },
  { at: 1, scale: 1.2 },
];
/**
 * The ring begins to grow at 0.3, just as the finger lands. It is invisible in the first and last
 * frames, which hides its leap from full size back to half.
 */
const wave = [
  { at: 0, scale: 0.5, opacity: 0 },
  { at: 0.3, scale: 0.5, opacity: 1 },
  { at: 1, scale: 1, opacity: 0 },
];

/** A finger on the reader. It never stands still, however long the reader or the server take. */
export const TouchWanted = () => (
  <View style={styles.picture}>
    <Drawing
      viewBox="0 0 200 200"
      body={`
<circle cx="100" cy="100" r="97" fill="#fff" stroke="#36c3bf" stroke-width="6"/><circle cx="100" cy="78" r="52" fill="#e1f5f4"/>
<g transform="translate(64 42) scale(3)" fill="none" stroke="#36c3bf" stroke-width="1.7" stroke-linecap="round">${fingerprintLines}</g>`}
    />
    <KeyframeView loop millis={PRESS_MS} frames={wave} style={styles.wave} />
    <KeyframeView loop millis={PRESS_MS} frames={press} style={styles.finger}>
      <Drawing viewBox="0 0 32 32" body={finger.body} />
    </KeyframeView>
  </View>
);

/**
 * Positions are in the units of the 200 × 200 drawing, which fit only while `SIZE` is 200. The
 * ring's centre is 30 + 70 = 100 across and 8 + 70 = 78 down, the centre of the pale circle and of
 * the fingerprint lines.
 */
const styles = StyleSheet.create({
  picture: { width: SIZE, height: SIZE },
  wave: {
    position: 'absolute',
    left: 30,
    top: 8,
    width: 140,
    height: 140,
    borderWidth: 5,
    borderRadius: 70,
    borderColor: '#36c3bf',
  },
  finger: { position: 'absolute', left: 63, top: 90, width: 88, height: 88 },
});
