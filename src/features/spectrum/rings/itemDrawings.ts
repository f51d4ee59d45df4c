/*
 * Turns placed items into SVG strings in the coordinates of the ring square, for the rings to lay
 * over or beside their own drawings. The grade, brought to a whole number from 0 to 4, picks the
 * colour and sets how many waves, how much light or how restless a thread an item gets. Each mark
 * is drawn from its light to its bright core, since later shapes cover earlier ones.
 */
import { colorsOfLevel } from '../levels';
import { FOURTH_RING_SIZE } from '../sizes';
import { CENTRE, glow, pointAt, round, thread } from './light';
import type { PlacedItem } from './placeItems';

/** What stands for the items on their rings: the higher the grade, the more unrest. */

const levels = ['unknown', 'good', 'alert', 'poor', 'dangerous'] as const;
/**
 * The order of the levels matters: the rounded grade is the index into them.
 */
const WORST = levels.length - 1;

/**
 * A missing or negative grade gives 0, 2.5 gives 3, and 7 gives 4. The whole number also serves as
 * a count of waves below.
 */
const gradeOf = ({ item: { grade = 0 } }: PlacedItem) => Math.max(0, Math.min(Math.round(grade), WORST));
/**
 * Colour follows the grade here, whereas the glows behind the names follow the item's level.
 */
const colorOf = (place: PlacedItem) => colorsOfLevel(levels[gradeOf(place)]).mainColor;

const dot = ({ x, y }: { x: number; y: number }, radius: number, color: string) =>
  `<circle cx="${round(x)}" cy="${round(y)}" r="${radius}" fill="${color}"/>`;

export const factDots = (places: readonly PlacedItem[]) => places.map((place) => dot(place, 2, colorOf(place))).join('');

/** An arc of so many degrees to both sides of an angle. */
function arc(angle: number, reach: number, radius: number) {
  // The flags in the path ask for the shorter arc, clockwise, so a reach must stay below 90
  // degrees. The longest used is 20.
  const [from, to] = [pointAt(angle - reach, radius), pointAt(angle + reach, radius)];
  return `M${round(from.x)} ${round(from.y)}A${radius} ${radius} 0 0 1 ${round(to.x)} ${round(to.y)}`;
}

/** A bright place on the ring, and waves that go out from it. */
function surroundingsMark(place: PlacedItem) {
  const color = colorOf(place);
  const radius = FOURTH_RING_SIZE / 2;
  const line = (distance: number, reach: number, width: number, opacity: number) =>
    `<path d="${arc(place.angle, reach, radius + distance)}" stroke-width="${width}" stroke-opacity="${round(opacity)}"/>`;
  // Grade 0 has no waves. Grade 3 has them at distances 4, 8 and 12, reaching 9, 7.4 and 5.8
  // degrees, with opacities 0.7, 0.56 and 0.42.
  const waves = Array.from({ length: gradeOf(place) }, (_, wave) => line(4 * (wave + 1), 9 - 1.6 * wave, 0.9, 0.7 - 0.14 * wave));
  // Three strokes on the same circle, each shorter, thicker and stronger, make the light fade
  // towards its ends.
  const light = line(0, 20, 1.6, 0.25) + line(0, 14, 2, 0.45) + line(0, 8, 2.4, 1);
  return `<g fill="none" stroke="${color}" stroke-linecap="round">${light}${waves.join('')}</g>${dot(place, 3.4, color)}${dot(place, 1.5, '#fff')}`;
}

export const surroundingsMarks = (places: readonly PlacedItem[]) => places.map(surroundingsMark).join('');

/** A spark on the ring. */
export const riskSparks = (id: string, places: readonly PlacedItem[]) =>
  places
    .map((place, index) => {
      const color = colorOf(place);
      // The glow grows from radius 14 at grade 0 to 24 at grade 4. The index in the id keeps the
      // gradients of the sparks apart.
      const light = glow(
        `${id}-${index}`,
        color,
        14 + 2.5 * gradeOf(place),
        [
          [0, 0.75],
          [0.45, 0.22],
          [1, 0],
        ],
        place,
      );
      return light + dot(place, 3, color) + dot(place, 1.4, '#fff');
    })
    .join('');

/** Threads around each spark, which a high grade makes restless. */
export const riskCoronas = (places: readonly PlacedItem[]) =>
  places
    .map((place) => {
      const grade = gradeOf(place);
      const threads = [0, 1, 2].map((index) => {
        // Grade 0 swings by 0.5 in 4 waves, grade 4 by 3.5 in 8. The waves must be a whole number,
        // or the line would not meet its beginning.
        const path = thread({ radius: 9.5 + index, swing: 0.5 + 0.75 * grade, waves: 4 + grade, phase: index * 120 });
        return `<path d="${path}" stroke-opacity="${1 - index / 4}"/>`;
      });
      // A thread is drawn around the centre of the square, so it is moved by the distance from
      // there to the item.
      const move = `translate(${round(place.x - CENTRE)} ${round(place.y - CENTRE)})`;
      return `<g transform="${move}" fill="none" stroke="${colorOf(place)}" stroke-width=".5">${threads.join('')}</g>`;
    })
    .join('');

/** The light behind the first letters. */
export const nameGlows = (id: string, places: readonly PlacedItem[], radius: number) =>
  places
    .map((place, index) =>
      glow(
        `${id}-${index}`,
        colorsOfLevel(place.item.level).mainColor,
        radius,
        [
          [0.4, 0.35],
          [0.6, 0.15],
          [0.8, 0.05],
          [1, 0],
        ],
        place,
      ),
    )
    .join('');
