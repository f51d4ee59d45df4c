import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Drawing } from '../../../platform/views/Drawing';

/** A petal that stands on the middle of the flower, so many degrees from upright. */
const petal = (angle: number, height: number) =>
  `<path transform="rotate(${angle} 100 166) translate(100 166) scale(${height / 100})" d="M0 0C-30-26-26-70 0-100C26-70 30-26 0 0z"/>`;

/** A pair of petals for each angle, the outer ones behind. */
const petals = (color: string, ...pairs: [angle: number, height: number][]) =>
  `<g fill="${color}" stroke="#131313" stroke-width="1.5">${pairs.map(([angle, height]) => petal(-angle, height) + petal(angle, height)).join('')}</g>`;

/** What each mood adds, from the back to the front: the best one opens the flower wide. */
const parts = [
  petals('#8FA8FF', [74, 96], [46, 124], [17, 144], [0, 150]),
  petals('#4FB9E2', [58, 82], [28, 106], [0, 116]),
  petals('#00DCCA', [32, 60], [0, 74]),
  '<circle cx="100" cy="184" r="8" fill="#00DCCA"/>',
];

/** A flower that opens as the mood rises. `light` shows the part that a mood adds, over the pale whole. */
export const MoodFlower = ({ light }: { light: (part: ReactNode, level: number) => ReactNode }) => (
  <>
    <Part body={`<g opacity=".15">${parts.join('')}</g>`} />
    {parts.map((body, index) => light(<Part body={body} />, parts.length - index))}
  </>
);

const Part = ({ body }: { body: string }) => (
  <View style={StyleSheet.absoluteFill}>
    <Drawing viewBox="0 0 200 200" body={body} />
  </View>
);
