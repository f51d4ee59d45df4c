/*
 * Joins the chosen type, the motion and the gestures to the five rings. A swipe or a tap on a ring
 * changes the choice; a reaction to the choice then tells the motion which ring to bring forward,
 * so gestures and other ways of choosing take the same path. Motion and gestures are made once and
 * outlive the renders, which supply the items and the measures. The rings turn only while the
 * screen is in view.
 */
import { reaction } from 'mobx';
import { useCallback, useEffect, useState } from 'react';
import { StyleSheet, useWindowDimensions, View, type ViewStyle } from 'react-native';

import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../navigation/headerHeight';
import { MovingView } from '../../../platform/views/Motion';
import { SpectrumEmptyTips } from '../lists/SpectrumEmptyTips';
import { RING_CONTAINER_SIZE } from '../sizes';
import type { SpectrumChoice } from '../SpectrumChoice';
import type { SpectrumData, SpectrumItem } from '../spectrumData';
import { RingGestures } from './RingGestures';
import { FifthRing, FirstRing, FourthRing, isLit, SecondRing, ThirdRing } from './Rings';
import { RingsMotion } from './RingsMotion';
import { useInView } from './useInView';

interface SpectrumRingsProps {
  data: SpectrumData;
  choice: SpectrumChoice;
  channel: 'all' | 'focus';
  layoutStep: number;
  goDetail: (item: SpectrumItem, category: string) => void;
  openDna: () => void;
}

/**
 * One shared array for a missing category. A fresh [] at each render would defeat the memo of the
 * rings and their places.
 */
const NONE: readonly SpectrumItem[] = [];

/** Everything that is known about the person, as five rings of light. */
export function SpectrumRings({ data, choice, channel, layoutStep, goDetail, openDna }: SpectrumRingsProps) {
  const [motion] = useState(() => new RingsMotion());
  // Below the bar of show types, a little above the middle of the screen.
  const top = 24 + 6 * layoutStep - 72 - NAVIGATION_TOP_AREA_HEIGHT;
  const { width } = useWindowDimensions();
  const [gestures] = useState(() => new RingGestures({ choice, motion, openDna }));
  // Set at each render, since the width can change. Taps are measured from here, which fits
  // because a tap picks a ring only on the overview, where the rings are not shifted aside.
  gestures.centre = { x: width / 2, y: top + RING_CONTAINER_SIZE / 2 };
  // Keeps its identity between renders as long as goDetail does; otherwise the rings with names
  // would be drawn again.
  const openItem = useCallback<typeof goDetail>(
    (item, category) => {
      // A new touch clears the mark and a drag of 20 or more sets it, so letting go over a name
      // after a drag opens nothing.
      if (!gestures.hasMoved) goDetail(item, category);
    },
    [gestures, goDetail],
  );
  const isInView = useInView();

  // Leaving the view, or unmounting, holds the rotations through the cleanup.
  useEffect(() => {
    if (!isInView) return;
    motion.turnOn();
    return () => motion.rest();
  }, [motion, isInView]);
  // A reaction does not run for the value it starts with, so a ring already chosen is shown by
  // hand. For 0 the motion already stands right. The returned disposer ends the reaction.
  useEffect(() => {
    if (choice.typeIndex) motion.show(choice.typeIndex);
    return reaction(
      () => choice.typeIndex,
      (typeIndex) => motion.show(typeIndex),
    );
  }, [motion, choice]);

  // The order is that of the type indexes less one: type 2 brings rings[1], the facts, to the
  // front.
  const [dna, facts, third, surroundings, risks] = motion.rings;
  const { facts: tests = NONE, env_data = NONE, risks: states = NONE } = data;
  // A grade above 0 in any one list is enough to light the helix.
  const isAnyLit = Object.values(data).some(isLit);
  return (
    <View style={[styles.ground, { paddingTop: top }]} {...gestures.handlers}>
      <MovingView motion={motion.place} style={styles.passing}>
        <MovingView motion={motion.zoom} style={styles.passing}>
          <View style={styles.canvas}>
            <FirstRing motion={dna} lit={isAnyLit} />
            <SecondRing motion={facts} items={tests} goDetail={openItem} />
            <ThirdRing motion={third} lit={isLit(tests)} />
            <FourthRing motion={surroundings} items={env_data} goDetail={openItem} />
            <FifthRing motion={risks} items={states} goDetail={openItem} bloom={motion.bloom} />
          </View>
        </MovingView>
      </MovingView>
      <SpectrumEmptyTips data={data} channel={channel} layoutStep={layoutStep} anims={{ animTipOpa: motion.tips }} />
    </View>
  );
}

const styles = StyleSheet.create({
  // The names of a ring in front end below the bar of show types. Without the rest a browser takes a swipe for scrolling, or
  // for choosing text.
  ground: { flex: 1, overflow: 'hidden', touchAction: 'none', userSelect: 'none' } as ViewStyle,
  passing: { alignSelf: 'center', pointerEvents: 'box-none' },
  canvas: { width: RING_CONTAINER_SIZE, height: RING_CONTAINER_SIZE, pointerEvents: 'box-none' },
});
