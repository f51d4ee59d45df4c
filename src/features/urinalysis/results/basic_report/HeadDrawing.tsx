/*
 * Draws the coloured backdrop behind the top of the report. The level picks both the ground
 * colour, which the SVG receives as currentColor, and the pale shapes laid over it. The drawing is
 * absolutely positioned, so it takes no room in the layout, and its parent must reserve the space
 * down to LOWER_EDGE.
 */
import { StyleSheet, View } from 'react-native';

import { DeviceWidth } from '../../../../common/components/edges/deviceSize';
import { NAVIGATION_TOP_AREA_HEIGHT } from '../../../../navigation/headerHeight';
import { Drawing } from '../../../../platform/views/Drawing';
import type { ReportLevel } from './basicReport';
import { levelLook } from './look';

/** Most of it lies above the screen, for those who pull the page down. */
const HEIGHT = (DeviceWidth * 900) / 360;
/**
 * Where the drawing ends, measured from the top of its parent. ReportHead uses it as its minimum
 * height, so the two move together.
 */
export const LOWER_EDGE = NAVIGATION_TOP_AREA_HEIGHT + 230;

/** A morning, a hazy day, a quiet evening: calm whatever the score. */
const skies: Record<ReportLevel, string> = {
  1: '<circle cx="292" cy="726" r="34" fill="#fff" fill-opacity=".34"/><circle cx="292" cy="726" r="52" fill="#fff" fill-opacity=".14"/>',
  2: '<circle cx="292" cy="734" r="32" fill="#fff" fill-opacity=".3"/><path fill="#fff" fill-opacity=".32" d="M234 758a17 17 0 0 1 17-17 25 25 0 0 1 46-3 19 19 0 0 1 22 20z"/>',
  3: '<path fill="#fff" fill-opacity=".28" d="M304 694a34 34 0 1 0 24 52 38 38 0 0 1-24-52z"/><g fill="#fff" fill-opacity=".5"><circle cx="226" cy="712" r="2"/><circle cx="250" cy="742" r="1.6"/><circle cx="336" cy="700" r="2"/></g>',
};

/** Behind the head of the report. */
export const HeadDrawing = ({ level }: { level: ReportLevel }) => (
  <View style={styles.drawing}>
    <Drawing
      viewBox="0 0 360 900"
      color={levelLook[level].ground}
      body={`<path fill="currentColor" d="M0 0h360v872c-56 22-116 28-180 28S56 894 0 872z"/>${skies[level]}
<path fill="#fff" fill-opacity=".12" d="M0 800c60-34 118-34 178-8s122 22 182-14v94c-56 22-116 28-180 28S56 894 0 872z"/>`}
    />
  </View>
);

/**
 * The top is negative, so that the bottom lands on LOWER_EDGE: at a width of 360 HEIGHT is 900,
 * and top is the navigation height minus 670.
 */
const styles = StyleSheet.create({
  drawing: { position: 'absolute', top: LOWER_EDGE - HEIGHT, left: 0, width: DeviceWidth, height: HEIGHT, pointerEvents: 'none' },
});
