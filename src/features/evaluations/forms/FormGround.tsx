/*
 * Draws three faint circles as a fixed decoration of 240 by 240.
 */
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** Quiet circles in the top left corner, behind the questions. */
export const FormGround = () => (
  <View style={styles.ground}>
    <Drawing
      viewBox="0 0 240 240"
      color="#36C3BF"
      body='<g fill="currentColor"><circle cx="40" cy="20" r="150" fill-opacity=".08"/><circle cx="20" cy="10" r="100" fill-opacity=".08"/><circle cx="206" cy="120" r="14" fill-opacity=".1"/></g>'
    />
  </View>
);

/**
 * Absolute, so it takes no room in the layout of the form, and without pointer events, so touches
 * reach what lies beneath it.
 */
const styles = StyleSheet.create({
  ground: { position: 'absolute', top: 0, left: 0, width: 240, height: 240, pointerEvents: 'none' },
});
