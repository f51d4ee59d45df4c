import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { useBottomEdge } from '../edges/bottomEdge';

const MARGIN = 24;

/** Fills a `ModalLayer` and holds a dialog in its middle, which may grow as tall as the navigation bar allows. */
export function DialogBackdrop({ color, children }: { color: string; children: ReactNode }) {
  const paddingBottom = MARGIN + useBottomEdge();
  return <View style={[styles.backdrop, { backgroundColor: color, paddingBottom }]}>{children}</View>;
}

const styles = StyleSheet.create({ backdrop: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: MARGIN } });
