/*
 * Draws a still picture as SVG and lays one looping, growing ring over it. Both take the main
 * colour from the theme, so the dot in the bowl and the ring around it match.
 */
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { useTheme } from '../../../common/components/theme';
import { Drawing } from '../../../platform/views/Drawing';
import { KeyframeView, type Frame } from '../../../platform/views/KeyframeView';

/**
 * The ring fades in until 0.3 of the 2 seconds and is gone at the end, so the jump back to the
 * small scale does not show.
 */
const wave: Frame[] = [
  { at: 0, scale: 0.2, opacity: 0 },
  { at: 0.3, scale: 0.5, opacity: 1 },
  { at: 1, scale: 1, opacity: 0 },
];

/** A toilet seen from above. Waves show where in it the urine is taken. */
export function SamplingPortPicture() {
  const { colors } = useTheme();
  // The SVG finds its gradients by id, so each mounted picture needs ids of its own.
  const ground = useId();
  const bowl = useId();
  return (
    <View style={styles.picture}>
      <Drawing
        viewBox="0 0 240 240"
        body={`
<linearGradient id="${ground}" x2="0" y2="1"><stop stop-color="#e3f6f5"/><stop offset="1" stop-color="#c4ebe9"/></linearGradient>
<linearGradient id="${bowl}" x2="0" y2="1"><stop stop-color="#dcebf0"/><stop offset="1" stop-color="#f6fbfc"/></linearGradient>
<circle cx="120" cy="120" r="116" fill="url(#${ground})"/>
<rect x="64" y="26" width="112" height="34" rx="12" fill="#fff"/><path stroke="#36c3bf" stroke-width="4" stroke-linecap="round" d="M108 43h24"/>
<ellipse cx="120" cy="134" rx="62" ry="76" fill="#fff"/>
<ellipse cx="120" cy="138" rx="43" ry="56" fill="url(#${bowl})" stroke="#cfe0e6" stroke-width="2"/>
<circle cx="120" cy="160" r="9" fill="${colors.main}"/>`}
      />
      <KeyframeView loop millis={2000} frames={wave} style={[styles.wave, { borderColor: colors.main }]} />
    </View>
  );
}

/**
 * The ring's centre, 80 + 40 across and 120 + 40 down, is the dot at 120, 160. Move both together.
 */
const styles = StyleSheet.create({
  picture: { width: 240, height: 240 },
  wave: { position: 'absolute', top: 120, left: 80, width: 80, height: 80, borderWidth: 5, borderRadius: 40 },
});
