/*
 * Lays out the page of an action: content that scrolls on the colour of its look, and a control
 * that stays at the bottom above it. The control is positioned absolutely, so the content runs on
 * beneath it and fades into white there.
 */
import { LinearGradient } from 'expo-linear-gradient';
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';

import type { JourneyActionLook } from './journeyActionLooks';

interface ActionPageProps {
  look: JourneyActionLook;
  /** What people do the action with, at the bottom of the screen. */
  control: ReactNode;
  /**
   * Scrolls when long; when short, flexGrow stretches its container to the full height.
   */
  children: ReactNode;
}

export function ActionPage({ look, control, children }: ActionPageProps) {
  return (
    <View style={[styles.page, { backgroundColor: look.actionBgColor }]}>
      <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      <View style={styles.control}>
        <LinearGradient colors={['rgba(255,255,255,0)', 'white']} locations={[0, 0.3]} style={StyleSheet.absoluteFill} />
        {control}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { flexGrow: 1 },
  control: {
    position: 'absolute',
    right: 0,
    bottom: 0,
    paddingBottom: 20,
    left: 0,
    gap: 12,
    alignItems: 'center',
    paddingTop: 32,
    paddingHorizontal: 16,
  },
});
