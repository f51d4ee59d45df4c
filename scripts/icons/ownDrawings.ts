/**
 * Drawings of our own, in the manner of Lucide: 24 × 24, lines of one width with round ends.
 * Solid shapes switch the line off and cut their signs out, so that they work on every ground.
 */
const path = (d: string) => `<path d="${d}"/>`;
/**
 * Sets only the fill, so the line still comes from the surrounding SVG and the shape keeps the
 * same outer edge as its unfilled twin.
 */
const filled = (d: string) => `<path fill="currentColor" d="${d}"/>`;
/**
 * With `evenodd`, a closed outline inside another becomes a hole. `stroke="none"` keeps an
 * inherited line from narrowing that hole.
 */
const solid = (d: string) => `<path fill="currentColor" fill-rule="evenodd" stroke="none" d="${d}"/>`;

/**
 * Fill and opacity are inherited: a plain `path` gets a faint body under its full line, and a
 * `solid` one, which sets no opacity itself, turns faint as a whole.
 */
export const tinted = (drawing: string) => `<g fill="currentColor" fill-opacity=".25">${drawing}</g>`;

/** The mark of 澜栖, a drop that holds a wave. The picture of it, public/logo.svg, is the same. */
const dropPath = 'M12 22a7 7 0 0 0 7-7c0-2-1-3.9-3-5.5s-3.5-4-4-6.5c-.5 2.5-2 4.9-4 6.5S5 13 5 15a7 7 0 0 0 7 7z';
/**
 * The wave runs from (5, 15) by way of (12, 15.3) to (19, 15), then an arc of radius 7 leads back
 * along the lower rim of `dropPath`. If the drop changes, this must follow.
 */
const waterPath = 'M5 15c2.3-1.8 4.7-1.5 7 .3s4.7 1.8 7-.3a7 7 0 0 1-14 0z';

/**
 * A circle of radius 10 around (12, 12), made of two half arcs because one arc cannot end where it
 * starts. It closes itself, so a sign that begins with its own `M` can be appended.
 */
const disc = 'M12 2a10 10 0 1 0 0 20 10 10 0 0 0 0-20z';
export const dot = solid('M12 6a6 6 0 1 0 0 12 6 6 0 0 0 0-12z');
/**
 * The check is a closed outline, not a line: it lies within the disc in the same path, which is
 * what lets `evenodd` cut it out.
 */
export const solidCheck = solid(`${disc}M10.8 15.9l-3.5-3.5 1.4-1.4 2.1 2.1 4.9-4.9 1.4 1.4z`);
export const solidCross = solid(
  `${disc}M12 10.6l2.8-2.8 1.4 1.4-2.8 2.8 2.8 2.8-1.4 1.4-2.8-2.8-2.8 2.8-1.4-1.4 2.8-2.8-2.8-2.8 1.4-1.4z`,
);

/**
 * Ends at 5.3 and 18.7, just inside the drop's rim, so that the round line ends meet the rim
 * without sticking out.
 */
const surface = 'M5.3 15.5c2.2-1.8 4.5-1.8 6.7 0s4.5 1.8 6.7 0';
export const logo = path(dropPath) + path(surface);
export const solidLogo = path(dropPath) + solid(waterPath);
export const dropWithPulse = path(dropPath) + path('M8.5 15H10l1.3-2.5 1.7 4.5 1.2-2h1.3');
export const dropWithPlus = path(dropPath) + path('M12 12v6M9 15h6');

const heart =
  'M2 9.5a5.5 5.5 0 0 1 9.6-3.7.6.6 0 0 0 .8 0A5.5 5.5 0 0 1 22 9.5c0 2.3-1.5 4-3 5.5l-5.5 5.3a2 2 0 0 1-3 0L5 15c-1.5-1.5-3-3.2-3-5.5';
/**
 * The scale applies first, then the shift: the drop's lowest point, y = 22, lands at 22 × .68 +
 * 7.5 = 22.46. The top right corner stays free for the sun or moon. The line is 2.6 wide because
 * scaling shrinks it to about 1.8.
 */
const below = (d: string) => `<path stroke-width="2.6" transform="translate(0 7.5) scale(.68)" d="${d}"/>`;
/**
 * Lines of almost no length show as dots through their round ends: one 4 wide for the sun, and
 * eight of 1.5 about 4 units around it.
 */
const sun =
  '<path stroke-width="4" d="M19 5h.01"/><path stroke-width="1.5" d="M19 1h.01M19 9h.01M15 5h.01M23 5h.01M16.2 2.2h.01M21.8 2.2h.01M16.2 7.8h.01M21.8 7.8h.01"/>';
const moon = filled('M22.5 6.2a4 4 0 1 1-4.7-4.7 3.2 3.2 0 0 0 4.7 4.7z');
export const morningDrop = below(dropPath) + sun;
export const eveningDrop = below(dropPath) + moon;
export const morningHeart = below(heart) + sun;
export const eveningHeart = below(heart) + moon;

export const speaker = path(
  'M11 4.7a.7.7 0 0 0-1.2-.5L6.4 7.6A1.4 1.4 0 0 1 5.4 8H3a1 1 0 0 0-1 1v6a1 1 0 0 0 1 1h2.4a1.4 1.4 0 0 1 1 .4l3.4 3.4a.7.7 0 0 0 1.2-.5z',
);
export const nearWave = path('M16 9a5 5 0 0 1 0 6');
export const farWave = path('M19.4 18.4a9 9 0 0 0 0-12.8');

export const chatBubbles =
  path('M15.5 8.5C15 5.4 12.2 3 8.8 3 5 3 2 5.7 2 9.2c0 1.9.9 3.5 2.3 4.6L3.8 16l2.6-1.3c.5.1 1 .2 1.6.3') +
  path('M22 15.3c0-3-2.7-5.3-6-5.3s-6 2.3-6 5.3 2.7 5.3 6 5.3c.7 0 1.4-.1 2-.3l2.3 1.2-.5-2a5 5 0 0 0 2.2-4.2z') +
  path('M6.5 7.5h.01M10.5 7.5h.01M14 14.5h.01M18 14.5h.01');

/**
 * Both arcs go the long way round, which leaves the outer ring open at the upper left and the
 * inner one at the lower right.
 */
export const rings = path('M5 4.9A10 10 0 1 0 12 2') + path('M17.7 9.2A6 6 0 1 0 12 18') + path('M12 12h.01');

/**
 * Leaves the space above the bowl and right of the tank empty; the plus and the cross are drawn
 * there.
 */
const toiletBody =
  'M4.5 12V4.7a1.7 1.7 0 0 1 3.4 0V12M3 12h17a1 1 0 0 1 1 1 5.5 5.5 0 0 1-5.5 5.5l1 2.5H7l.5-3.2A6 6 0 0 1 3 12z';
export const toilet = path(toiletBody);
export const toiletWithPlus = path(toiletBody) + path('M16 3v6M13 6h6');
export const toiletOff = path(toiletBody) + path('M13 4l5 5M18 4l-5 5');

export const bars = solid('M4 13h4v8H4zM10 8h4v13h-4zM16 3h4v18h-4z');
export const testStrip = path('M9 2h6a1 1 0 0 1 1 1v18a1 1 0 0 1-1 1H9a1 1 0 0 1-1-1V3a1 1 0 0 1 1-1zM8 7h8M8 12h8M8 17h8');

/**
 * Spans x from 3 to 10. `rightHalf` is the same shape moved 11 to the right, so change both
 * together.
 */
const leftHalf = 'M5 4h3a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z';
const rightHalf = 'M16 4h3a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2h-3a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z';
export const leftSlot = filled(leftHalf) + path(rightHalf);
export const rightSlot = path(leftHalf) + filled(rightHalf);

/**
 * The figures 1 to 6 as lines, so no font is needed. Their place in the list is the figure less
 * one.
 */
const digits = [
  'M10.5 9.5 12.5 8v8',
  'M10 9.5a2 2 0 0 1 4 .2c0 1.8-4 3.8-4 6.3h4',
  'M10 8h4l-2.2 3a2.5 2.5 0 1 1-2 4',
  'M13 16V8l-3.5 5.5h5',
  'M14 8h-3.5l-.4 3.5a2.5 2.5 0 1 1-.1 4',
  'M13.5 8a5 5 0 0 0-3.7 5.5m4.7 0a2.3 2.5 0 1 0-4.7 0 2.3 2.5 0 0 0 4.7 0z',
];
/**
 * Takes whole numbers from 1 to 6: `slotNumber(3)` draws `digits[2]`. The `!` only satisfies the
 * compiler and checks nothing when this runs.
 */
export const slotNumber = (number: number) =>
  path('M6 3h12a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2z') + path(digits[number - 1]!);

const wideReader = 'M5 5h14a3 3 0 0 1 3 3v8a3 3 0 0 1-3 3H5a3 3 0 0 1-3-3V8a3 3 0 0 1 3-3z';
/**
 * The keys are circles of radius 2 around (8, 12) and (16, 12), which fit within both the wide
 * reader and the round `disc`.
 */
const leftKey = 'M8 10a2 2 0 1 0 0 4 2 2 0 0 0 0-4z';
const rightKey = 'M16 10a2 2 0 1 0 0 4 2 2 0 0 0 0-4z';
export const wideReaderLeftKey = path(wideReader) + filled(leftKey) + path(rightKey);
export const wideReaderRightKey = path(wideReader) + path(leftKey) + filled(rightKey);
export const roundReaderLeftKey = path(disc) + filled(leftKey) + path(rightKey);
export const roundReaderRightKey = path(disc) + path(leftKey) + filled(rightKey);

export const bodyScale =
  path('M6 3h12a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3z') +
  path('M7 8.5a8 8 0 0 1 10 0L14.5 12h-5zM12 12l1-2.5');

/**
 * `rightKidney` mirrors this at x = 12, each x becoming 24 − x, so a change here needs its
 * counterpart there.
 */
const leftKidney = 'M8 4C5 4 3 7 3 11s2 7 4.5 7c1.7 0 2.8-1.2 2.8-2.7 0-1.6-1.6-2.2-1.6-3.8s1.8-2 1.8-4.2C10.5 5.3 9.5 4 8 4z';
const rightKidney =
  'M16 4c3 0 5 3 5 7s-2 7-4.5 7c-1.7 0-2.8-1.2-2.8-2.7 0-1.6 1.6-2.2 1.6-3.8s-1.8-2-1.8-4.2C13.5 5.3 14.5 4 16 4z';
export const kidneys = path(leftKidney) + path(rightKidney);
export const kidneyStones =
  path('M13 2C8 2 4 6.5 4 12s4 10 8.5 10c3 0 5-2 5-4.5 0-2.7-2.5-3.5-2.5-6s3.5-2.8 3.5-6C18.5 3.5 16 2 13 2z') +
  path('M9 9h.01M9 14h.01M12 18h.01');
export const liver =
  path('M2 10c0-3.5 4-5 8.5-5 5 0 11.5.5 11.5 4 0 3.5-5 4-8 5.5-2.5 1.3-3.5 5-7 5-3.3 0-5-5-5-9.5z') +
  path('M12 5c.5 2 .5 4-.5 6');

export const oxygen = path('M9 5a6 6 0 1 0 0 12A6 6 0 0 0 9 5z') + path('M18 14.5a2 2 0 0 1 4 .2c0 1.8-4 2.8-4 5.3h4');
/**
 * The letters "pH" drawn as lines: a stem with a bowl, then two uprights with a bar.
 */
export const acidity = path('M3 20V8m0 4a4 4 0 1 1 0 2M14 17V4m7 13V4M14 10.5h7');
export const tumbler =
  path('M4 4h16l-1.5 15a2 2 0 0 1-2 1.8h-9a2 2 0 0 1-2-1.8z') + path('M4.7 10h14.6') + path('M10 13h4v4h-4z');
export const saltShaker =
  path('M7 8h10l1.5 12a1 1 0 0 1-1 1h-11a1 1 0 0 1-1-1z') +
  path('M7 8a5 5 0 0 1 10 0') +
  path('M10.5 6h.01M13.5 6h.01M6.5 13h11');
export const briefs = path('M3 6h18v4c-4 0-6.5 3-7 8h-4c-.5-5-3-8-7-8z') + path('M3 6v4');
export const lotus =
  path('M12 5c2 2 3 4.3 3 7s-1 5-3 7c-2-2-3-4.3-3-7s1-5 3-7z') +
  path('M9 11C7 9.5 4.5 9 2 9c0 6 4 10 10 10 6 0 10-4 10-10-2.5 0-5 .5-7 2');

const face = `<circle cx="12" cy="12" r="10"/>`;
export const tenseFace = face + path('M6.5 16l2.2-2 2.2 2 2.2-2 2.2 2 2.2-2') + path('M8.5 9h.01M15.5 9h.01');
export const sleeplessMoon = path('M20.5 14.5A9 9 0 1 1 9.5 3.5a7 7 0 0 0 11 11z') + path('M17 3v4.5') + path('M17 11h.01');
export const dropWithBolt = path(dropPath) + path('M12.8 10.5 10 14.5h4L11.2 18.5');
