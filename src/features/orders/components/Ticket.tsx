/*
 * Draws a row that looks like a paper ticket. The notches are white circles laid over its left and
 * right edges, so they pass for holes on a white ground alone, as the popup's panel has.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

const GROUND = '#FFF4E5';
const EDGE = '#FFD9A8';
/**
 * Half of it, 8, is the radius, the shift up to the middle and the shift outwards. The ticket's
 * hidden overflow cuts off the outer half of each circle.
 */
const NOTCH = 16;

/** The ground of a row: a ticket with a notch at each end. */
export const Ticket = ({ children }: { children: ReactNode }) => (
  <View style={styles.ticket}>
    {children}
    <View style={[styles.notch, styles.left]} />
    <View style={[styles.notch, styles.right]} />
  </View>
);

const styles = StyleSheet.create({
  ticket: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 76,
    paddingVertical: 10,
    paddingHorizontal: 24,
    borderWidth: 1,
    borderColor: EDGE,
    borderRadius: 12,
    backgroundColor: GROUND,
    overflow: 'hidden',
  },
  notch: {
    position: 'absolute',
    top: '50%',
    width: NOTCH,
    height: NOTCH,
    marginTop: -NOTCH / 2,
    borderWidth: 1,
    borderColor: EDGE,
    borderRadius: NOTCH / 2,
    backgroundColor: 'white',
  },
  left: { left: -NOTCH / 2 },
  right: { right: -NOTCH / 2 },
});
