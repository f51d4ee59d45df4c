/*
 * Draws the five rings as stacked layers of SVG, and lays pressable names over the three that
 * carry items. Such a ring first gives its items places, and both its marks and its names use
 * these same places, so that they coincide. Movement and fading come in through the motion
 * objects, not through changed props. A pressed name hands its item and the category of its ring
 * to goDetail. The memo of a ring holds only while the caller passes the same items array and the
 * same callback.
 */
import { memo, useId, useMemo } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { MovingView, type Motion } from '../../../platform/views/Motion';
import { FIFTH_RING_SIZE, FOURTH_RING_SIZE, RING_CONTAINER_SIZE, SECOND_RING_SIZE } from '../sizes';
import type { SpectrumItem } from '../spectrumData';
import { factDots, nameGlows, riskCoronas, riskSparks, surroundingsMarks } from './itemDrawings';
import { atRandom, evenly, type PlacedItem } from './placeItems';
import { dnaHelix, factsRing, outerGlow, risksRing, surroundingsRing, thirdRing } from './ringDrawings';
import { RingDrawing, RingLayer } from './RingLayer';
import type { RingMotion } from './RingsMotion';
import { SpectrumDataPoint } from './SpectrumDataPoint';

/** Each is drawn again only when its items change: those at random places would jump. */

interface RingProps {
  motion: RingMotion;
  items: readonly SpectrumItem[];
  goDetail: (item: SpectrumItem, category: string) => void;
}

/**
 * A missing grade counts as 0, so an empty list or one without grades stays unlit, while a single
 * grade above 0 lights it.
 */
export const isLit = (items: readonly SpectrumItem[]) => items.some(({ grade = 0 }) => grade > 0);

const DNA_SIZE = 50;

/** The genes, in the middle. */
export const FirstRing = memo(function FirstRing({ motion, lit }: { motion: RingMotion; lit: boolean }) {
  // Gradients are referred to by id, so each ring needs a prefix of its own, or one could take the
  // colours of another.
  const id = useId();
  return (
    <RingLayer motion={motion}>
      <View style={styles.dna}>
        <Drawing viewBox={`0 0 ${DNA_SIZE} ${DNA_SIZE}`} body={dnaHelix(id, lit)} />
      </View>
    </RingLayer>
  );
});

/**
 * Neighbours stay about twice the clearance apart, here 12 units, while the sectors are wide
 * enough. The places are drawn by lot at each call, not here.
 */
const placeFacts = atRandom(SECOND_RING_SIZE / 2, 6);

/** The tests. */
export const SecondRing = memo(function SecondRing({ motion, items, goDetail }: RingProps) {
  const id = useId();
  // Bound to the identity of the array: an equal but new one scatters the dots and names afresh.
  const places = useMemo(() => placeFacts(items), [items]);
  return (
    <RingLayer motion={motion}>
      <RingDrawing body={factsRing(id, isLit(items))} motion={motion.drawing} />
      <RingDrawing body={factDots(places)} motion={motion.dots} />
      <Names motion={motion} places={places} scale={0.18} reach={55} category="facts" goDetail={goDetail} />
    </RingLayer>
  );
});

/** Shines with the tests. */
export const ThirdRing = memo(function ThirdRing({ motion, lit }: { motion: RingMotion; lit: boolean }) {
  return (
    <RingLayer motion={motion}>
      <RingDrawing body={thirdRing(useId(), lit)} />
    </RingLayer>
  );
});

/**
 * Nothing random here: the first item stands at the top, and four items stand at 0, 90, 180 and
 * 270 degrees.
 */
const placeSurroundings = evenly(FOURTH_RING_SIZE / 2);

export const FourthRing = memo(function FourthRing({ motion, items, goDetail }: RingProps) {
  const id = useId();
  // The marks are part of the ring's own drawing, so unlike the dots of the facts they stay when
  // the names appear.
  const places = useMemo(() => placeSurroundings(items), [items]);
  return (
    <RingLayer motion={motion}>
      <RingDrawing body={surroundingsRing(id, isLit(items)) + surroundingsMarks(places)} />
      <Names motion={motion} places={places} scale={0.36} category="env_data" goDetail={goDetail} />
    </RingLayer>
  );
});

const placeRisks = atRandom(FIFTH_RING_SIZE / 2, 30);

/**
 * The bloom comes separately because it belongs to all the rings' motion, not to that of a single
 * ring.
 */
export const FifthRing = memo(function FifthRing({ motion, items, goDetail, bloom }: RingProps & { bloom: Motion }) {
  // The suffixes below keep the gradients of glow, ring and sparks apart. The bare id goes to the
  // ring.
  const id = useId();
  const places = useMemo(() => placeRisks(items), [items]);
  const lit = isLit(items);
  return (
    <RingLayer motion={motion}>
      <RingDrawing body={outerGlow(`${id}-outer`, lit)} />
      <RingDrawing body={risksRing(id, lit)} motion={motion.drawing} />
      <RingDrawing body={riskSparks(`${id}-spark`, places)} />
      <RingDrawing body={riskCoronas(places)} motion={bloom} />
      <Names motion={motion} places={places} scale={0.5} size={30} category="risks" goDetail={goDetail} />
    </RingLayer>
  );
});

interface NamesProps extends Pick<RingProps, 'motion' | 'goDetail'> {
  places: readonly PlacedItem[];
  category: string;
  scale: number;
  size?: number;
  reach?: number;
}

/**
 * The scale shrinks circle and name together, and the glow has to follow it: for the facts a
 * circle of 28 becomes 28 * 0.18 = 5.04 wide, with a glow of radius 5.04 behind it. Being inside
 * the moving view, the glows fade with the names.
 */
const Names = ({ motion, places, category, scale, size = 28, reach = 75, goDetail }: NamesProps) => (
  <MovingView motion={motion.names} style={styles.names}>
    <RingDrawing body={nameGlows(useId(), places, 28 * scale)} />
    {places.map((place, index) => (
      <SpectrumDataPoint
        key={index}
        place={place}
        rotation={motion.rotation}
        scale={scale}
        size={size}
        reach={reach}
        onPress={() => goDetail(place.item, category)}
      />
    ))}
  </MovingView>
);

/**
 * Touches pass through the helix and the empty space between names, so that they reach the view
 * that handles the gestures.
 */
const styles = StyleSheet.create({
  dna: {
    position: 'absolute',
    left: (RING_CONTAINER_SIZE - DNA_SIZE) / 2,
    top: (RING_CONTAINER_SIZE - DNA_SIZE) / 2,
    width: DNA_SIZE,
    height: DNA_SIZE,
    pointerEvents: 'none',
  },
  names: { position: 'absolute', top: 0, left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
});
