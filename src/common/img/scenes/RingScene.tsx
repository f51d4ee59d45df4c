/*
 * Draws a ring of six stones, an arc that has come as far as the last lit one, and a picture in
 * the middle. `RingScene` turns `lit` and `complete` into the arc's length and the middle picture,
 * `stone` finds each place on the ring, and `placed` centres the drawings there. The stones come
 * last in the markup, so they cover the arc's ends.
 */
import dna from '@iconify-icons/fluent-emoji-flat/dna';
import hands from '@iconify-icons/fluent-emoji-flat/heart-hands';
import leaf from '@iconify-icons/fluent-emoji-flat/leaf-fluttering-in-wind';
import shoe from '@iconify-icons/fluent-emoji-flat/running-shoe';
import shield from '@iconify-icons/fluent-emoji-flat/shield';
import testTube from '@iconify-icons/fluent-emoji-flat/test-tube';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';
import { moved } from '../moved';
import { startDrawings } from '../startIcons';

/** What the ring is made of, clockwise from the top: genes, measuring, surroundings, activity, risks, services. */
const STONES = [dna, testTube, leaf, shoe, shield, hands];
/**
 * Half of the 418 × 418 view box, for x and y alike; the two have to change together.
 */
const CENTRE = 209;
const RADIUS = 146;
/**
 * The way around the ring, about 917, as dashes are measured in the same units as the radius.
 */
const LENGTH = 2 * Math.PI * RADIUS;

interface RingSceneProps {
  /** How many stones shine already. The last of them also stands in the middle. */
  lit: number;
  /**
   * Closes the arc and puts the drop in the middle. The stones still follow `lit` alone.
   */
  complete?: boolean;
}

/** A ring on near-black that is filled stone by stone. */
export function RingScene({ lit, complete = false }: RingSceneProps) {
  const glow = useId();
  const shine = useId();
  // With `lit` at 0 the index is -1, which gives undefined, so the drop stands in the middle then
  // too.
  const main = complete ? undefined : STONES[lit - 1];
  // The arc starts at the first stone, so it spans one gap fewer than there are lit stones: 3 lit
  // make 2/6 of the ring, about 306. Even 6 lit leave the last gap open until `complete`.
  const done = complete ? LENGTH : (LENGTH * Math.max(lit - 1, 0)) / STONES.length;
  // A circle's outline starts at the right, hence the turn by -90 to the top. An arc of length 0
  // is made transparent, because its round caps would still paint a dot.
  const body = `
<radialGradient id="${glow}"><stop stop-color="#36c3bf" stop-opacity="${complete ? 0.5 : 0.28}"/><stop offset="1" stop-color="#36c3bf" stop-opacity="0"/></radialGradient>
<linearGradient id="${shine}" x2="1" y2="1"><stop stop-color="#8ff0e6"/><stop offset="1" stop-color="#1fa8a6"/></linearGradient>
<circle cx="${CENTRE}" cy="${CENTRE}" r="200" fill="url(#${glow})"/>
<g fill="none" stroke="#fff" stroke-opacity=".08"><circle cx="${CENTRE}" cy="${CENTRE}" r="96"/><circle cx="${CENTRE}" cy="${CENTRE}" r="${RADIUS}" stroke-width="2"/><circle cx="${CENTRE}" cy="${CENTRE}" r="186" stroke-dasharray="2 10"/></g>
<circle cx="${CENTRE}" cy="${CENTRE}" r="${RADIUS}" fill="none" stroke="url(#${shine})" stroke-width="4" stroke-linecap="round" stroke-dasharray="${done} ${LENGTH}" stroke-opacity="${done ? 1 : 0}" transform="rotate(-90 ${CENTRE} ${CENTRE})"/>
${main ? placed(main.body, CENTRE, CENTRE, 3.6) : drop(shine)}
${STONES.map(({ body }, index) => stone(body, index, index < lit)).join('')}`;
  return (
    <View style={styles.scene}>
      <Drawing body={body} viewBox="0 0 418 418" />
    </View>
  );
}

function stone(picture: string, index: number, isLit: boolean) {
  // The quarter turn taken off puts index 0 at the top, at 209,63; as y grows downwards, the
  // others follow clockwise.
  const angle = (2 * Math.PI * index) / STONES.length - Math.PI / 2;
  const x = CENTRE + RADIUS * Math.cos(angle);
  const y = CENTRE + RADIUS * Math.sin(angle);
  return `<circle cx="${x}" cy="${y}" r="27" fill="#1b2526" stroke="${isLit ? '#5ddad2' : '#3a4445'}" stroke-width="2"/>
<g opacity="${isLit ? 1 : 0.35}">${placed(picture, x, y, 0.95)}</g>`;
}

/** Drawings of 32 × 32 by their middle. */
const placed = (picture: string, x: number, y: number, scale: number) => moved(x - 16 * scale, y - 16 * scale, scale, picture);

/**
 * `ink` is the id of a gradient, which must be defined in the same drawing.
 */
const drop = (ink: string) =>
  `<g transform="translate(${CENTRE - 60} ${CENTRE - 62}) scale(5)" color="#5ddad2" fill="none" stroke="url(#${ink})" stroke-width="1.2" stroke-linejoin="round">${startDrawings.FILL_LOGO}</g>`;

const styles = StyleSheet.create({ scene: { width: '100%', height: '100%' } });
