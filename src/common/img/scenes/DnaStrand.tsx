import { useId } from 'react';
import { View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

const WIDTH = 375;
const HEIGHT = 280;
const MIDDLE = 150;
/** From the middle to the outermost of a strand, and the length of one turn. */
const SWING = 30;
const TURN = 210;
const STEP = 15;
const places = Array.from({ length: 31 }, (_, index) => (index - 3) * STEP);
/** Each rung has two halves, as genes come in pairs. */
const PAIRS = [
  ['#f4a3b5', '#6fd0cb'],
  ['#ad9af0', '#f8cd7c'],
] as const;

/** A double helix that crosses the screen, on a ground that fades into white. */
export function DnaStrand() {
  const ground = useId();
  const body = `
<linearGradient id="${ground}" x2="0" y2="1"><stop stop-color="#e4e0fb"/><stop offset=".6" stop-color="#e6f6f5"/><stop offset="1" stop-color="#fff"/></linearGradient>
<path fill="url(#${ground})" d="M0 0h${WIDTH}v${HEIGHT}H0z"/>
<g fill="none" stroke-width="5" stroke-linecap="round" transform="rotate(-5 ${WIDTH / 2} ${MIDDLE})">
${places.map(rung).join('')}
<path stroke="#8f7fe0" d="${strand(-1)}"/><path stroke="#36c3bf" d="${strand(1)}"/></g>`;
  return (
    <View style={{ width: '100%', aspectRatio: WIDTH / HEIGHT }}>
      <Drawing body={body} viewBox={`0 0 ${WIDTH} ${HEIGHT}`} />
    </View>
  );
}

const swing = (x: number) => SWING * Math.sin((2 * Math.PI * x) / TURN);

function rung(x: number, index: number) {
  const [one, other] = PAIRS[index % 2]!;
  const half = (colour: string, length: number) => `<path stroke="${colour}" d="M${x} ${MIDDLE}v${length}"/>`;
  return half(one, swing(x)) + half(other, -swing(x));
}

const strand = (side: 1 | -1) =>
  `M${places
    .flatMap((x) => [x, x + STEP / 2])
    .map((x) => `${x} ${MIDDLE + side * swing(x)}`)
    .join('L')}`;
