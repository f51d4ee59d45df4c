/*
 * Paints a decorative drawing across the full width of the window, outside the flow of the layout,
 * so that what follows it lies on top.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/**
 * Shapes paint in the order written: glow, rings, dots, and last a fade to #131313 that begins at
 * half the height. The fade has to stay last, or the rings would end in a hard cut at the lower
 * edge.
 */
const BODY = `
<radialGradient id="home-glow" cx="82%" cy="12%" r="78%"><stop stop-color="#00DCCA" stop-opacity=".34"/><stop offset=".55" stop-color="#1C6F78" stop-opacity=".16"/><stop offset="1" stop-color="#131313" stop-opacity="0"/></radialGradient>
<linearGradient id="home-end" x2="0" y2="1"><stop offset=".5" stop-color="#131313" stop-opacity="0"/><stop offset="1" stop-color="#131313"/></linearGradient>
<rect width="375" height="315" fill="url(#home-glow)"/>
<g fill="none" stroke="#8FF0E6"><circle cx="306" cy="104" r="44" stroke-opacity=".22"/><circle cx="306" cy="104" r="78" stroke-opacity=".14"/><circle cx="306" cy="104" r="116" stroke-opacity=".08"/><circle cx="306" cy="104" r="160" stroke-opacity=".05"/></g>
<circle cx="306" cy="104" r="6" fill="#8FF0E6" fill-opacity=".5"/><circle cx="262" cy="104" r="2.5" fill="#8FF0E6" fill-opacity=".7"/><circle cx="361" cy="49" r="3" fill="#8FF0E6" fill-opacity=".5"/><circle cx="224" cy="186" r="2" fill="#8FF0E6" fill-opacity=".4"/>
<rect width="375" height="315" fill="url(#home-end)"/>`;

/** Soft light behind the top of the home. */
export function HomeGround() {
  // The height follows the width in the ratio of the viewBox, so nothing is distorted: a window
  // 750 wide gives a height of 630.
  const { width } = useWindowDimensions();
  return (
    <View style={[styles.ground, { width, height: (width * 315) / 375 }]}>
      <Drawing viewBox="0 0 375 315" body={BODY} />
    </View>
  );
}

/**
 * Without pointerEvents set to none, the drawing could catch touches over the area it covers.
 */
const styles = StyleSheet.create({ ground: { position: 'absolute', top: 0, left: 0, pointerEvents: 'none' } });
