/*
 * Reads axes and values, turns each value into a point on its axis, and draws the web as SVG in a
 * fixed box. Layout then gives the space available, and a single scale fits both the drawing and
 * the separately laid titles to it. Because both use the same box units, they stay together at
 * every size.
 */
import { useState } from 'react';
import { StyleSheet, View, type LayoutRectangle } from 'react-native';

import { UnScaleText } from '../../../../../common/components/text/UnScaleText';
import { number, text } from '../../../../../ground/readers';
import { Drawing } from '../../../../../platform/views/Drawing';
import { chartName, listIn, tickCount, type ChartEntry } from './chartEntry';
import { ChartView, NoChartData } from './ChartView';

/**
 * Centre, radii and title sizes are in the units of this box; only the scale turns them into
 * screen sizes.
 */
const BOX = { width: 360, height: 260 };
const CENTRE = { x: 180, y: 126 };
const RADIUS = 90;
const TITLE_RADIUS = RADIUS + 36;
const TITLE_SIZE = 24;
/** Wide enough for long titles, which stand in its middle. */
const TITLE_WIDTH = 200;

const LINE = 'rgba(255,255,255,0.3)';
const AREAS = ['rgb(255,255,255)', 'rgba(255,255,255,0.4)', 'rgba(255,255,255,0.75)'];

/** How far three values reach, in white on a coloured ground. It fills the height that it is given. */
export function BasicRadarChart({ data }: { data: ChartEntry }) {
  const [place, setPlace] = useState<LayoutRectangle>();
  const axes = listIn(data.yAxis).map((axis) => {
    // `Object` turns null or undefined into an empty object, so a broken axis can be destructured
    // and keeps its place with an empty title and a maximum of 0.
    const { title, max } = Object(axis) as ChartEntry;
    return { title: text(title) ?? '', max: number(max) ?? 0 };
  });
  const values = axes.map((_, index) => number(listIn(data.data)[index]));
  // One readable value is enough for a chart. The others are then drawn at the centre but still
  // spoken as having no data.
  if (!values.some((value) => value !== undefined)) return <NoChartData color="white" />;

  /** Axes go round clockwise; the first two share the top. */
  const at = (index: number, radius: number) => {
    // With three axes the angles are -60, 60 and 180 degrees, measured from the top. The outer end
    // of the third is at x 180 and y 126 + 90 = 216.
    const angle = ((index - 0.5) * 2 * Math.PI) / axes.length;
    return { x: CENTRE.x + radius * Math.sin(angle), y: CENTRE.y - radius * Math.cos(angle) };
  };
  // A value of 50 with a maximum of 100 gives a radius of 45. Without a positive maximum the point
  // stays at the centre, which avoids dividing by zero.
  const points = axes.map(({ max }, index) => at(index, max > 0 ? ((values[index] ?? 0) / max) * RADIUS : 0));
  // The smaller ratio keeps the whole box visible: a place of 720 by 390 gives 1.5, not 2. Before
  // the first layout the scale is 0, so nothing takes up room.
  const scale = place ? Math.min(place.width / BOX.width, place.height / BOX.height) : 0;

  return (
    <ChartView
      style={styles.chart}
      name={chartName(
        data,
        axes.map(({ title }) => title),
        values.map((value) => [value]),
      )}
    >
      <View style={styles.place} onLayout={({ nativeEvent }) => setPlace(nativeEvent.layout)}>
        <View style={{ width: BOX.width * scale, height: BOX.height * scale }}>
          <Drawing viewBox={`0 0 ${BOX.width} ${BOX.height}`} body={web(points, at, tickCount(data))} />
          {axes.map(({ title }, index) => {
            const { x, y } = at(index, TITLE_RADIUS);
            const size = TITLE_SIZE * scale;
            // Half the title width to the left and half the line height upwards, so that the
            // middle of a one-line title lies on its point.
            const box = { left: (x - TITLE_WIDTH / 2) * scale, top: y * scale - size * 0.75, width: TITLE_WIDTH * scale };
            return (
              <UnScaleText key={index} style={[styles.title, box, { fontSize: size, lineHeight: size * 1.5 }]}>
                {title}
              </UnScaleText>
            );
          })}
        </View>
      </View>
    </ChartView>
  );
}

interface Point {
  x: number;
  y: number;
}

/**
 * Later shapes cover earlier ones, so the order is rings, spokes, areas and then dots. Five rings
 * have radii of 18, 36, 54, 72 and 90.
 */
const web = (points: readonly Point[], at: (index: number, radius: number) => Point, rings: number) =>
  [
    ...Array.from(
      { length: rings },
      (_, ring) =>
        `<circle cx="${CENTRE.x}" cy="${CENTRE.y}" r="${(RADIUS * (ring + 1)) / rings}" fill="none" stroke="${LINE}"/>`,
    ),
    ...points.map((_, index) => `<path d="M${pair(CENTRE)}L${pair(at(index, RADIUS))}" stroke="${LINE}"/>`),
    ...points.map((point, index) => {
      // The remainder leads from the last point back to the first, which closes the web.
      const next = points[(index + 1) % points.length]!;
      return `<path d="M${pair(CENTRE)}L${pair(point)}L${pair(next)}z" fill="${AREAS[index % AREAS.length]}"/>`;
    }),
    ...points.map(({ x, y }) => `<circle cx="${x}" cy="${y}" r="3" fill="rgb(250,191,90)"/>`),
  ].join('');

const pair = ({ x, y }: Point) => `${x} ${y}`;

const styles = StyleSheet.create({
  chart: { flex: 1 },
  place: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  title: { position: 'absolute', color: 'white', textAlign: 'center' },
});
