import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../platform/views/Drawing';

const SEA = '#a9e6e3';

/** Waves of the brand's teal behind the top of a screen. The lower third is white, for what is written there. */
export function Bg() {
  const sea = useId();
  const body = `
<linearGradient id="${sea}" x2="0" y2="1"><stop stop-color="${SEA}"/><stop offset=".7" stop-color="#fff"/></linearGradient>
<rect width="375" height="300" fill="url(#${sea})"/>
<g fill="#fff" fill-opacity=".35"><path d="M0 62c52-34 110-34 168-4s136 34 207-18v260H0z"/><path d="M0 128c70 26 118 14 176-14s128-34 199 4v182H0z"/>
<circle cx="316" cy="58" r="46"/><circle cx="96" cy="34" r="12"/></g>`;
  return (
    <View style={styles.background}>
      {/* What the phone page goes on with behind its status bar. Below the whole drawing it would show at its lower edge. */}
      <View style={styles.upperEdge} />
      <Drawing body={body} viewBox="0 0 375 300" />
    </View>
  );
}

const styles = StyleSheet.create({
  background: { position: 'absolute', top: 0, left: 0, width: '100%', aspectRatio: 375 / 300 },
  upperEdge: { position: 'absolute', top: 0, left: 0, right: 0, height: 1, backgroundColor: SEA },
});
