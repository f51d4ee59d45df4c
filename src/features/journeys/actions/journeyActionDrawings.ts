/*
 * Composes the drawings for the heads of action screens from icon bodies, once, when the module
 * loads. Each is a bare string of SVG elements without an `svg` root, so whoever shows it has to
 * supply a view box of 240 × 180. `drawing` paints in order: two pale discs, the main icon, then
 * the right and the left companion, so that a later one covers an earlier one where they overlap.
 * The discs share the centre 120, 90; the larger, with radius 84, leaves 6 units free above and
 * below. Inside the smaller one both whites add up to 1 - 0.86 × 0.7, about 0.4.
 */
import balloon from '@iconify-icons/fluent-emoji-flat/balloon';
import blossom from '@iconify-icons/fluent-emoji-flat/blossom';
import broccoli from '@iconify-icons/fluent-emoji-flat/broccoli';
import bubbles from '@iconify-icons/fluent-emoji-flat/bubbles';
import carrot from '@iconify-icons/fluent-emoji-flat/carrot';
import cheese from '@iconify-icons/fluent-emoji-flat/cheese-wedge';
import cherries from '@iconify-icons/fluent-emoji-flat/cherries';
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import milk from '@iconify-icons/fluent-emoji-flat/glass-of-milk';
import hospital from '@iconify-icons/fluent-emoji-flat/hospital';
import lotus from '@iconify-icons/fluent-emoji-flat/lotus';
import notes from '@iconify-icons/fluent-emoji-flat/musical-notes';
import meditation from '@iconify-icons/fluent-emoji-flat/person-in-lotus-position';
import runner from '@iconify-icons/fluent-emoji-flat/person-running';
import pill from '@iconify-icons/fluent-emoji-flat/pill';
import apple from '@iconify-icons/fluent-emoji-flat/red-apple';
import runningShoe from '@iconify-icons/fluent-emoji-flat/running-shoe';
import soap from '@iconify-icons/fluent-emoji-flat/soap';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';
import strawberry from '@iconify-icons/fluent-emoji-flat/strawberry';
import sun from '@iconify-icons/fluent-emoji-flat/sun';
import sunglasses from '@iconify-icons/fluent-emoji-flat/sunglasses';
import doctor from '@iconify-icons/fluent-emoji-flat/woman-health-worker';

import { moved } from '../../../common/img/moved';
import { waterGlass } from '../../../common/img/waterGlass';

/**
 * All that `drawing` needs of an icon is its markup, which goes into the string as it stands. That
 * lets `waterGlass` take its place among the imported icons, as the main one or as a companion.
 */
type Shape = { body: string };

/** For a ground in the colour of the action: SVG elements in a space of 240 × 180. */
const drawing = (main: Shape, right: Shape, left: Shape) => `<g fill="#fff"><circle cx="120" cy="90" r="84" fill-opacity=".14"/>
<circle cx="120" cy="90" r="64" fill-opacity=".3"/></g>${moved(72, 40, 3, main.body)}${moved(172, 98, 1.3, right.body)}${moved(32, 34, 1.1, left.body)}`;

/** What stands at the head of an action's screen. */
export const actionDrawings = {
  fruitAndVegetables: drawing(apple, carrot, broccoli),
  hygiene: drawing(soap, bubbles, sparkles),
  cranberries: drawing(cherries, strawberry, sparkles),
  water: drawing(waterGlass, droplet, sparkles),
  meditation: drawing(meditation, lotus, sparkles),
  exercise: drawing(runner, runningShoe, sparkles),
  release: drawing(balloon, notes, sparkles),
  milk: drawing(milk, cheese, sparkles),
  sun: drawing(sun, sunglasses, blossom),
  doctor: drawing(doctor, stethoscope, hospital),
  medicine: drawing(pill, waterGlass, sparkles),
};
