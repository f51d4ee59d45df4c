/*
 * Draws a shield and a light bulb over pale circles and a wave, as a banner of 311 × 100. The
 * gradient has an id from `useId`, so that several banners on a page keep their own.
 */
import bulb from '@iconify-icons/fluent-emoji-flat/light-bulb';
import shield from '@iconify-icons/fluent-emoji-flat/shield';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** The head of a text that explains a risk. */
export function RiskExplained() {
  const ground = useId();
  const body = `
<linearGradient id="${ground}" x2="1" y2="1"><stop stop-color="#d9f5f2"/><stop offset="1" stop-color="#aee6e1"/></linearGradient>
<path fill="url(#${ground})" d="M0 0h311v100H0z"/>
<g fill="#fff"><circle cx="246" cy="54" r="62" fill-opacity=".3"/><circle cx="246" cy="54" r="42" fill-opacity=".4"/>
<path fill-opacity=".5" d="M0 84c52-20 104-20 156-6s104 12 155-8v30H0z"/></g>
<g transform="translate(216 22) scale(1.9)">${shield.body}</g><g transform="translate(184 20)">${bulb.body}</g>`;
  return (
    <View style={styles.picture}>
      <Drawing body={body} viewBox="0 0 311 100" />
    </View>
  );
}

/**
 * The same ratio as the view box, so the ground reaches all edges. The width is left to the
 * parent.
 */
const styles = StyleSheet.create({ picture: { aspectRatio: 311 / 100 } });
