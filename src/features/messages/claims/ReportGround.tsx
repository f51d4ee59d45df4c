/*
 * Draws a gradient panel with a half-transparent clipboard in its upper right corner. The children
 * come after the picture and so lie over it, and the caller's style comes after the panel's own
 * and can override it.
 */
import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

const PICTURE = 84;

/** Lies under what asks whose a report is. */
export const ReportGround = ({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) => (
  <LinearGradient colors={['#D3F3F0', '#F1FBFA']} end={{ x: 1, y: 1 }} style={[styles.ground, style]}>
    <View style={styles.picture}>
      <Drawing viewBox="0 0 32 32" body={clipboard.body} />
    </View>
    {children}
  </LinearGradient>
);

/**
 * The absolute position takes the picture out of the layout, so it pushes no child aside.
 */
const styles = StyleSheet.create({
  ground: { borderRadius: 16, overflow: 'hidden' },
  picture: { position: 'absolute', top: 12, right: 12, width: PICTURE, height: PICTURE, opacity: 0.5 },
});
