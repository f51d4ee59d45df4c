/*
 * Holds the garden around the plant as two SVG strings: a tall background with sky, hills, meadow
 * and fence, and a wide foreground with the wooden bed. Both are assembled from small shapes that
 * moved() puts in place with a scale. Elements are listed from the farthest to the nearest,
 * because later ones cover earlier ones. The sky gradient begins with SKY itself, so a surface of
 * that colour above the scene joins it without an edge.
 */
import { moved } from '../../../common/img/moved';

/** What shows above the scene on a long phone. */
export const SKY = '#cfeeec';

/**
 * Its origin is near the upper left corner, unlike the trees, which are placed by their foot.
 */
const cloud = '<path fill="#fff" d="M12 30a12 12 0 0 1 1-24 19 19 0 0 1 35-2 14 14 0 0 1 20 12 7 7 0 0 1-3 14z"/>';
/**
 * The origin is the foot of the trunk, so a position says where the tree meets the ground, and
 * scaling leaves the foot there. The dark crown comes first and shows as a rim of shade around the
 * light one.
 */
const tree = (light: string, dark: string) =>
  `<path stroke="#a98562" stroke-width="5" stroke-linecap="round" d="M0 0v-22"/><path fill="${dark}" d="M-20-34c-4-14 8-26 20-26s24 12 20 26c-3 13-37 13-40 0z"/><path fill="${light}" d="M-20-36c-3-13 8-24 19-24 10 0 19 8 19 18 0 12-35 18-38 6z"/>`;
/**
 * Also placed by its foot. The darker shape is the whole crown, and the lighter one covers its
 * left part as the lit side.
 */
const pointed =
  '<path stroke="#a98562" stroke-width="4" stroke-linecap="round" d="M0 0v-12"/><path fill="#7fc4ab" d="M0-64c5 12 17 34 17 46 0 9-34 9-34 0 0-12 12-34 17-46z"/><path fill="#95d2bb" d="M0-64c2 12 3 34 1 52-10 0-18-1-18-6 0-12 12-34 17-46z"/>';

/**
 * The origin is the lower left corner, and the house takes up 64 × 64 above it. Glass, plants,
 * white frame and door follow in this order, so the plants appear behind the bars and the door
 * hides the bars across it.
 */
const greenhouse = `<path fill="#f4fbfa" fill-opacity=".85" d="M0 0v-40l32-24 32 24V0z"/><path fill="#bfe7e4" fill-opacity=".8" d="M4-4v-34l28-21 28 21v34z"/>
<g fill="#7cc09b"><path d="M9-4c-2-10 2-16 6-20 4 5 7 11 4 20zM47-4c-3-12 1-18 5-24 4 6 8 14 5 24z"/></g>
<path fill="none" stroke="#fff" stroke-width="3" stroke-linejoin="round" d="M0 0v-40l32-24 32 24V0zM0-40h64M16-52V0M48-52V0M32-64v24"/><path fill="#8fd3cf" stroke="#fff" stroke-width="3" d="M23 0v-29h18V0z"/><circle cx="37" cy="-14" r="1.8" fill="#fff"/>`;

/**
 * Stands on the origin, 12 wide and 46 high up to its point. The second path shades the right
 * side.
 */
const picket = '<path fill="#fff" d="M-6 0v-38l6-8 6 8V0z"/><path fill="#e4efec" d="M2 0v-43l4 5V0z"/>';
/**
 * The 18 pickets stand at x 10, 30 and so on up to 350, which leaves 10 at either edge of the 360
 * and gaps of 8 between them. Their feet are at 494 and their points at 448, so they cross both
 * rails, which are drawn first.
 */
const fence = `<path fill="#eef6f4" d="M0 455h360v7H0zM0 476h360v7H0z"/>${Array.from({ length: 18 }, (_, nth) => moved(10 + nth * 20, 494, 1, picket)).join('')}`;

/** A mild morning over the hills, of 360 × 640. */
export const background = `
<linearGradient id="garden-sky" x2="0" y2="1"><stop stop-color="${SKY}"/><stop offset=".62" stop-color="#f3faf3"/><stop offset="1" stop-color="#fff6e0"/></linearGradient>
<linearGradient id="garden-meadow" x2="0" y2="1"><stop stop-color="#b9e2b4"/><stop offset="1" stop-color="#9fd6a3"/></linearGradient>
<path fill="url(#garden-sky)" d="M0 0h360v640H0z"/>
<g fill="#ffe9ae"><circle cx="84" cy="196" r="62" fill-opacity=".25"/><circle cx="84" cy="196" r="46" fill-opacity=".4"/></g><circle cx="84" cy="196" r="31" fill="#ffdc86"/>
<g fill-opacity=".9">${moved(112, 196, 1, cloud)}</g><g opacity=".75">${moved(258, 228, 0.86, cloud)}${moved(16, 122, 0.6, cloud)}</g>
<path fill="#cdeae4" d="M0 392c40-50 92-66 138-40 30-42 96-62 150-16 28-12 52-8 72 6v180H0z"/>
<path fill="#b4dfd2" d="M0 420c56-42 116-36 168-10 58-34 128-40 192-6v130H0z"/>
${moved(30, 428, 0.8, pointed)}${moved(52, 434, 0.62, pointed)}${moved(252, 424, 0.6, pointed)}
<path fill="url(#garden-meadow)" d="M0 442c70-26 136-24 200-10 62-12 112-10 160 4v204H0z"/>
${moved(278, 456, 1.05, greenhouse)}${moved(20, 456, 1.15, tree('#a5d99a', '#8bc98b'))}${moved(70, 452, 0.72, tree('#b5e0a6', '#9ad196'))}
${fence}`;

/**
 * The origin is the middle of the blossom and the stalk runs 14 down from it, so the blossom is
 * what a position places, not the foot. The heart comes last to cover the place where the petals
 * meet.
 */
const flower = (petals: string, heart = '#ffd972') =>
  `<path stroke="#5fb077" stroke-width="2" stroke-linecap="round" d="M0 0v14"/><g fill="${petals}"><circle cx="-4.5" r="4"/><circle cx="4.5" r="4"/><circle cy="-4.5" r="4"/><circle cy="4.5" r="4"/></g><circle r="3" fill="${heart}"/>`;
/**
 * Grows up from about the origin, so it is placed by its foot.
 */
const tuft = '<path fill="#5fb677" d="M-9 0c0-7-2-11-5-14 6 1 8 5 9 9 0-7 1-13 5-18 3 5 4 11 4 17 2-4 5-7 10-8-4 4-5 8-5 14z"/>';
/**
 * Lies around the origin, from 7 above it to 4 below. The second path darkens the underside.
 */
const stone =
  '<path fill="#e6e3d8" d="M-12 4c-1-7 5-11 12-11S13-3 12 4z"/><path fill="#d2cfc2" d="M-12 4c-1-2 0-3 0-4 7 3 17 3 24 0 0 2 0 3 0 4z"/>';

/** The bed in front, of 360 × 160. How high the plant stands in it depends on how wide the phone is. */
export const foreground = `
<path fill="#8ccf90" d="M0 16C60 4 120 0 180 0s120 4 180 16v144H0z"/>
<path fill="#79c283" d="M0 112c60-14 120-18 180-18s120 4 180 18v48H0z"/>
<path fill="#d3a876" d="M68 4h224l34 86H34z"/><path fill="#a0765a" d="M75 9h210l29 79H46z"/>
<g fill="none" stroke="#ae8468" stroke-width="6" stroke-linecap="round"><path d="M82 22h196M76 39h208M69 57h222M62 76h236"/></g>
<path fill="#e6c090" d="M32 86h296v15a4 4 0 0 1-4 4H36a4 4 0 0 1-4-4z"/><path fill="#d3a876" d="M32 98h296v3a4 4 0 0 1-4 4H36a4 4 0 0 1-4-4z"/>
<g fill="#c2935f"><circle cx="41" cy="93" r="2"/><circle cx="319" cy="93" r="2"/></g><path stroke="#d9b07e" stroke-width="1.5" stroke-linecap="round" d="M66 91h44M154 94h66M250 90h40"/>
${moved(12, 56, 0.9, tuft)}${moved(346, 66, 0.9, tuft)}${moved(150, 134, 1, tuft)}${moved(214, 138, 0.8, tuft)}
${moved(26, 34, 0.9, flower('#fff'))}${moved(42, 42, 0.7, flower('#ffb9b0'))}${moved(334, 38, 0.9, flower('#ffb9b0'))}${moved(320, 28, 0.7, flower('#fff'))}
${moved(172, 124, 1, flower('#fff'))}${moved(190, 130, 0.85, flower('#ffb9b0'))}${moved(130, 136, 0.7, stone)}${moved(238, 136, 0.9, stone)}`;
