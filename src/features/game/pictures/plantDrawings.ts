/*
 * Builds the SVG of a plot, from an empty bed to a plant ready to harvest. Small shapes are drawn
 * around their own origin and then turned, scaled and put in place, so one leaf or tomato serves
 * many spots. The seed and the two sprouts are put together by hand, and the six later steps come
 * from plant(), which works out stem, leaves and fruits from a few numbers. Later elements cover
 * earlier ones, so the order in which strings are joined decides what lies in front. All of it is
 * computed once, when the module loads.
 */
import { moved } from '../../../common/img/moved';

/** All of them are 200 × 240, and stand on the ground at (100, 224). */
export const PLANT_VIEW_BOX = '0 0 200 240';

/**
 * SVG applies the list from right to left: the shapes are scaled, turned about their own origin,
 * and then moved to (x, y). Positive degrees turn clockwise, because y grows downwards.
 */
const turned = (x: number, y: number, degrees: number, scale: number, shapes: string) =>
  `<g transform="translate(${x} ${y}) rotate(${degrees}) scale(${scale})">${shapes}</g>`;

const shadow = '<ellipse cx="100" cy="227" rx="62" ry="9" fill="#4c3123" fill-opacity=".28"/>';
const mound = `${shadow}<path fill="#74492f" d="M46 226c5-15 26-24 54-24s49 9 54 24c-9 6-30 8-54 8s-45-2-54-8z"/>
<path fill="#8f6043" d="M56 217c9-10 25-15 44-15s35 5 44 15c-9-4-25-7-44-7s-35 3-44 7z"/>
<g fill="#5c3826"><circle cx="70" cy="225" r="2"/><circle cx="88" cy="229" r="1.5"/><circle cx="118" cy="227" r="2"/><circle cx="135" cy="222" r="1.5"/></g>`;

/** One part of a leaf, pointing to the right. */
const leaflet = `<path fill="#5fb77c" d="M0 0C4-10 14-12 20-8l2-1 1 3c4 1 7 4 9 6-3 3-6 5-10 6l-1 3-3-1C11 11 4 9 0 0z"/>
<path fill="#45a069" d="M0 0h32c-3 3-6 5-10 6l-1 3-3-1C11 11 4 9 0 0z"/>`;
/**
 * The stalk runs from the origin to (36, 0), with a pair of leaflets at 15, a larger pair at 27
 * and the largest one at the tip. Turning or mirroring the leaf about its origin therefore keeps
 * it attached to the stem.
 */
const leaf = `<path fill="none" stroke="#45a069" stroke-width="2.6" stroke-linecap="round" d="M0 0C12-5 24-5 36 0"/>
${turned(15, -4, -58, 0.62, leaflet)}${turned(15, -4, 62, 0.62, leaflet)}${turned(27, -3, -48, 0.74, leaflet)}${turned(27, -3, 52, 0.74, leaflet)}${turned(35, -1, 6, 0.95, leaflet)}`;
/** The first two leaves of every seedling, which are plain. */
const seedLeaf = `<path fill="#8ed08f" d="M0 0C3-9 15-13 30-6 25 5 9 8 0 0z"/><path fill="#6dbd80" d="M0 0c9-1 19-3 30-6C25 5 9 8 0 0z"/>`;

const calyx = '<path fill="#45a069" d="M0-3 2-8 4-3l7-2-4 5 4 4-8-1-3 5-3-5-8 1 4-4-4-5 7 2z"/>';
/**
 * Hangs from the origin, with the calyx there and the flesh reaching down to 26, so a position
 * names the point where the stalk meets it.
 */
const tomato = (light: string, dark: string) =>
  `<path fill="${dark}" d="M0-1C9-6 17 0 17 10S9 26 0 26-17 20-17 10-9-6 0-1z"/>
<path fill="${light}" d="M-1-1C7-5 13 0 13 9S6 22-2 22-17 17-17 9-9-5-1-1z"/><ellipse cx="-8" cy="6" rx="3" ry="4.5" fill="#fff" fill-opacity=".5" transform="rotate(28 -8 6)"/>${calyx}`;
export const ripeTomato = tomato('#f9746a', '#e4574f');
/**
 * Like the tomato, each of these hangs down from the origin or lies around a point just below it,
 * so plant() can end every stalk in the same way. The keys are the values that Growth accepts.
 */
const fruits = {
  bud: '<g transform="scale(1.6)"><path fill="#6dbd80" d="M0 0c5 2 6 8 0 13-6-5-5-11 0-13z"/><path fill="#fbd85d" d="M0 6c2 2 2 5 0 7-2-2-2-5 0-7z"/></g>',
  flower: `<g transform="translate(0 6)">${[0, 72, 144, 216, 288].map((degrees) => `<path transform="rotate(${degrees})" fill="#fbd85d" d="M0 0c-5-4-5-10 0-14 5 4 5 10 0 14z"/>`).join('')}<circle r="4" fill="#f5a93b"/></g>`,
  small: turned(0, 0, 0, 0.62, tomato('#b9dc84', '#98c768')),
  green: tomato('#b9dc84', '#98c768'),
  turning: tomato('#fbb55c', '#f09a41'),
  ripe: ripeTomato,
};
type Fruit = keyof typeof fruits;

interface Growth {
  /** How high the stem reaches. */
  height: number;
  /** From the lowest, each on the other side than the one before. */
  leaves: number;
  /** On the way up between the leaves. */
  fruits?: Fruit[];
  /**
   * The stake ends at y 22, which is 186 above GROUND, so it overtops the tallest stem here, of
   * 168.
   */
  hasStake?: boolean;
}

/**
 * Where stems begin, as a y coordinate: heights are subtracted from it. It lies 6 below the top of
 * the mound, so the foot of a stem overlaps the soil.
 */
const GROUND = 208;
const stake = `<path stroke="#d9ae7c" stroke-width="6" stroke-linecap="round" d="M109 214V22"/><path stroke="#bd8d5c" stroke-width="2" stroke-linecap="round" d="M111 214V23"/>`;

/** The stem winds a little. */
const stemAt = (height: number) => 100 + 4 * Math.sin(height / 17);

/**
 * Stem, leaves and fruits all take their x from stemAt() at their own height, which keeps them
 * joined to the winding stem. Changing the curve there moves everything along with it.
 */
function plant({ height, leaves, fruits: hanging = [], hasStake }: Growth) {
  // Nine points in eight equal steps, the first at 0 and the last at the full height. A height of
  // 66 gives steps of 8.25.
  const heights = Array.from({ length: 9 }, (_, nth) => (height * nth) / 8);
  // Joined by L, the points become straight segments once the path puts M in front of them.
  const stem = heights.map((up) => `${stemAt(up).toFixed(1)} ${(GROUND - up).toFixed(1)}`).join('L');
  const drawnLeaves = Array.from({ length: leaves }, (_, nth) => {
    // Runs from 1 / leaves up to 1, so it never reaches 0: four leaves get 0.25, 0.5, 0.75 and 1.
    const share = (nth + 1) / leaves;
    // Puts the top leaf at 98% of the stem. With a height of 66 and four leaves, the lowest sits
    // at 66 × 0.425, about 28 up.
    const up = height * (0.24 + 0.74 * share);
    // The oldest are the largest, and hang the most.
    const size = (0.72 + height / 260) * (1.12 - 0.5 * share);
    // A positive angle hangs down and a negative one points up. Of four leaves the lowest gets 4.5
    // degrees and the top one -54.
    const degrees = 24 - 78 * share;
    const shapes = turned(0, 0, degrees, size, leaf);
    // The mirroring applies before the move, so odd leaves flip about the stem and not about the
    // edge of the picture.
    return `<g transform="translate(${stemAt(up).toFixed(1)} ${(GROUND - up).toFixed(1)})${nth % 2 ? ' scale(-1 1)' : ''}">${shapes}</g>`;
  });
  const drawnFruits = hanging.map((fruit, nth) => {
    // Spreads the fruits evenly from 34% to 80% of the height: three of them sit at 0.34, 0.57 and
    // 0.8. Math.max keeps a single fruit from dividing 0 by 0, which would put NaN into the path.
    const up = height * (0.34 + (0.46 * nth) / Math.max(1, hanging.length - 1));
    // The first fruit goes to the left, while the first leaf goes to the right.
    const side = nth % 2 ? 1 : -1;
    // The distance from the stem cycles through 24, 29 and 34, so the fruits don't hang in two
    // straight columns.
    const [x, y] = [stemAt(up) + side * (24 + (nth % 3) * 5), GROUND - up];
    // The stalk leaves the stem 6 above the fruit, bends through a point 12 above it and ends at
    // the fruit's origin.
    return `<path fill="none" stroke="#45a069" stroke-width="2.4" d="M${stemAt(up).toFixed(1)} ${(y - 6).toFixed(1)}Q${x.toFixed(1)} ${(y - 12).toFixed(1)} ${x.toFixed(1)} ${y.toFixed(1)}"/>${moved(x, y, 1, fruits[fruit])}`;
  });
  // Stake, stem, leaves and fruits follow in this order, so the stem passes in front of the stake
  // and the fruits hang in front of the leaves. The stem thickens with its height: 4.5 at 66 and
  // 6.2 at 168.
  return `${mound}${hasStake ? stake : ''}<path fill="none" stroke="#57ab72" stroke-width="${3.4 + height / 60}" stroke-linecap="round" stroke-linejoin="round" d="M${stem}"/>
${drawnLeaves.join('')}${drawnFruits.join('')}`;
}

const seed = `${mound}<path fill="#5c3826" d="M82 211c3-6 10-8 18-8s15 2 18 8c-4 4-11 5-18 5s-14-1-18-5z"/>
<path fill="#f3dcae" d="M92 209c0-7 6-12 15-13 2 8-1 15-8 17-4 1-7-1-7-4z"/><path fill="#dcbf88" d="M95 212c6-3 10-9 12-16 2 8-1 15-8 17-2 0-3 0-4-1z"/>`;

/**
 * The minus signs in the path belong to the numbers and also separate them: a height of 22 gives
 * "1-11 0-22", a curve ending 22 above its start. The seed leaves stand on that end, the second
 * one mirrored and a little smaller.
 */
const sprout = (height: number, more = '') => `${mound}
<path fill="none" stroke="#7cc58a" stroke-width="4.5" stroke-linecap="round" d="M100 208c-2-8 1-${height / 2} 0-${height}"/>${more}
<g transform="translate(100 ${GROUND - height})">${turned(0, 0, -16, 1, seedLeaf)}<g transform="scale(-1 1)">${turned(0, 0, -24, 0.92, seedLeaf)}</g></g>`;
/**
 * Fixed at y 176, which is GROUND less 32, so it meets the tip of a sprout of height 32 and no
 * other.
 */
const trueLeaves = `<g transform="translate(100 176)">${turned(0, 0, -62, 0.82, leaf)}<g transform="scale(-1 1)">${turned(0, 0, -54, 0.7, leaf)}</g></g>`;

/** What stands in the bed. `height` is where a word above it has room, from the lower edge. */
interface PlotPicture {
  /**
   * SVG elements without a root, to be drawn in PLANT_VIEW_BOX.
   */
  body: string;
  height: number;
}

/** A tomato, from the seed to the harvest. */
export const growthSteps: readonly PlotPicture[] = [
  { body: seed, height: 66 },
  { body: sprout(22), height: 88 },
  { body: sprout(32, trueLeaves), height: 120 },
  { body: plant({ height: 66, leaves: 4 }), height: 150 },
  { body: plant({ height: 100, leaves: 6, hasStake: true }), height: 224 },
  { body: plant({ height: 132, leaves: 8, hasStake: true, fruits: ['bud', 'bud', 'bud'] }), height: 224 },
  { body: plant({ height: 152, leaves: 9, hasStake: true, fruits: ['flower', 'flower', 'flower', 'flower'] }), height: 236 },
  {
    body: plant({ height: 164, leaves: 10, hasStake: true, fruits: ['green', 'green', 'small', 'small', 'small'] }),
    height: 240,
  },
  {
    body: plant({ height: 168, leaves: 10, hasStake: true, fruits: ['ripe', 'ripe', 'ripe', 'turning', 'ripe', 'turning'] }),
    height: 240,
  },
];

/**
 * Drawn before the mound, which hides the tip of the blade. The handle leans to the right and ends
 * about 86 above the lower edge, within the plot's height of 96.
 */
const trowel = `<g transform="translate(146 214) rotate(24)"><path fill="#b9c7cf" d="M-8-26h16v14c0 8-4 13-8 17-4-4-8-9-8-17z"/><path fill="#d5e0e5" d="M-8-26h7V4c-4-4-7-8-7-16z"/>
<path stroke="#93a4ad" stroke-width="4" d="M0-26v-10"/><path stroke="#fabf5a" stroke-width="10" stroke-linecap="round" d="M0-40v-20"/><path stroke="#e5a63f" stroke-width="3" stroke-linecap="round" d="M3-40v-20"/></g>`;

/** Where the next seed can go. */
export const emptyPlot: PlotPicture = {
  height: 96,
  body: `${trowel}${mound}<path fill="#5c3826" d="M78 212c4-7 12-10 22-10s18 3 22 10c-4 5-12 7-22 7s-18-2-22-7z"/>`,
};
