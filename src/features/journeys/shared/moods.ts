/*
 * Builds the faces of the moods as SVG text, together with the glow behind them. Small helpers
 * return strokes, eyes, cheeks, drops and sparkles as strings; mood joins them with a coloured
 * disc into one look. All looks are built once when the module loads, and moodLookOf picks one by
 * the mood's word.
 */
import { tableOf } from '../../../ground/tableOf';

const INK = '#43405A';

const line = (path: string, width = 2.6) =>
  `<path d="${path}" fill="none" stroke="${INK}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round"/>`;
/**
 * The eyes stand at 16 and 32, both 8 away from the middle of the face at 24, so they stay
 * symmetric at whatever height y gives.
 */
const dots = (y: number, radius = 2.6) =>
  [16, 32].map((x) => `<circle cx="${x}" cy="${y}" r="${radius}" fill="${INK}"/>`).join('');
const cheeks =
  '<g fill="#fff" fill-opacity=".45"><circle cx="10.500" cy="28" r="3.500"/><circle cx="37.500" cy="28" r="3.500"/></g>';
/**
 * The point x, y is the tip, and the drop hangs 13 below it: 8.5 down to the widest part plus the
 * radius of 4.5. With drop(34, 26) it ends at 39.
 */
const drop = (x: number, y: number) =>
  `<path transform="translate(${x} ${y})" d="M0 0c3 4 4.500 6 4.500 8.500a4.500 4.500 0 0 1-9 0C-4.500 6-3 4 0 0z" fill="#4FA9F2" stroke="#fff"/>`;
/**
 * The point x, y is the centre. The scale applies to the shape before it is shifted, so size does
 * not move it: sparkle(40, 8, 1.1) reaches 5 × 1.1 = 5.5 to each side of 40.
 */
const sparkle = (x: number, y: number, size: number) =>
  `<path transform="translate(${x} ${y}) scale(${size})" d="M0-5 1.500-1.500 5 0 1.500 1.500 0 5-1.500 1.500-5 0-1.500-1.500z" fill="#fff"/>`;

/** A face of 48 × 48, which can be read in the size of a word, too. */
const face = (color: string, features: string) =>
  `<circle cx="24" cy="24" r="22" fill="${color}"/><path d="M8 19C10 12 15 7.500 22 6.500" fill="none" stroke="#fff" stroke-opacity=".5" stroke-width="2.500" stroke-linecap="round"/>${features}`;

/**
 * The features have to lie within the 48 × 48 space of the face. They are painted after the disc
 * and its highlight, because later SVG elements cover earlier ones.
 */
const mood = (color: string, glow: string, features: string) => ({
  /** SVG elements in a space of 48 × 48. */
  pic: face(color, features),
  /** From top to bottom, behind the face of a day. */
  bgColor: [glow, 'transparent'] as const,
});

/**
 * Has to be defined before EMOTION_PIC, which reads it while the module loads.
 */
const unknownMood = mood('#CDD1DA', 'rgba(255,255,255,0.06)', `${dots(22)}${line('M19 32h10')}`);

/** How a mood looks, by the server's word for it. */
export const EMOTION_PIC = tableOf({
  angry: mood('#FF948E', 'rgba(255,176,176,0.20)', `${line('M11 15l8 4M37 15l-8 4')}${dots(23)}${line('M17 35c3-5 11-5 14 0')}`),
  anxiety: mood(
    '#FBD35F',
    'rgba(252,224,129,0.2)',
    `${line('M11 17l7-3M37 17l-7-3', 2.2)}${dots(23)}${line('M14 34c2-4 4-4 6 0s4 4 6 0 5-4 8 0')}`,
  ),
  sad: mood(
    '#AEBEF3',
    'rgba(190,202,241,0.2)',
    `${line('M12 17l6-3M36 17l-6-3', 2.2)}${dots(22)}${line('M18 35c2-4 10-4 12 0')}${drop(34, 26)}`,
  ),
  nervous: mood(
    '#FFC07F',
    'rgba(255,208,158,0.20)',
    `${dots(20)}<rect x="14" y="28" width="20" height="9" rx="4.500" fill="#fff" stroke="${INK}" stroke-width="2.200"/>${line('M20.500 28.500v8M27.500 28.500v8', 1.8)}${drop(40, 6)}`,
  ),
  fear: mood(
    '#84E2AC',
    'rgba(148,251,186,0.2)',
    `<g fill="#fff" stroke="${INK}" stroke-width="2"><circle cx="16" cy="20" r="5.500"/><circle cx="32" cy="20" r="5.500"/></g>${dots(20, 1.8)}<ellipse cx="24" cy="35" rx="4" ry="5" fill="${INK}"/>`,
  ),
  tired: mood(
    '#E6B2A6',
    'rgba(233,188,180,0.2)',
    `${line('M11 22h10M27 22h10')}${line('M13 26c1.500 1.500 4.500 1.500 6 0M29 26c1.500 1.500 4.500 1.500 6 0', 1.8)}<ellipse cx="24" cy="35" rx="4.500" ry="3.500" fill="${INK}"/>`,
  ),
  happly: mood(
    '#55DCCD',
    'rgba(80,253,237,0.2)',
    `${cheeks}${dots(20)}<path d="M14 27h20c0 7-4 11-10 11s-10-4-10-11z" fill="${INK}"/><path d="M18 35c3-3 9-3 12 0-3 3.500-9 3.500-12 0z" fill="#FF8E8E"/>`,
  ),
  excited: mood(
    '#FF9CD1',
    'rgba(255,150,209,0.2)',
    `${line('M11 22l5-5 5 5M27 22l5-5 5 5')}<path d="M14 28h20c0 7-4 10-10 10s-10-3-10-10z" fill="${INK}"/>${sparkle(40, 8, 1.1)}${sparkle(8, 39, 0.8)}`,
  ),
  leisure: mood(
    '#7CCDF8',
    'rgba(116,211,255,0.2)',
    `<path d="M8 18h32v3c0 5-3 7-7 7-4.500 0-7-2.500-7.500-7h-3C22 25.500 19.500 28 15 28c-4 0-7-2-7-7z" fill="${INK}"/>${line('M18 34c3 3 9 3 12-1')}`,
  ),
  chillax: mood(
    '#BDBBF8',
    'rgba(204,206,253,0.2)',
    `${cheeks}${line('M11 21c2 3 7 3 9 0M28 21c2 3 7 3 9 0')}${line('M18 32c3 3.500 9 3.500 12 0')}`,
  ),
  speechless: mood(
    '#E4CB7F',
    'rgba(231,208,138,0.2)',
    `${line('M12 20h8M28 20h8')}<g fill="${INK}"><circle cx="16" cy="33" r="2"/><circle cx="24" cy="33" r="2"/><circle cx="32" cy="33" r="2"/></g>`,
  ),
  default: unknownMood,
});

/**
 * A missing mood, or a word the table does not hold, gets the same look as the default entry, so
 * callers can read pic and bgColor without a check.
 */
export const moodLookOf = (mood = '') => EMOTION_PIC[mood] ?? unknownMood;
