import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import personWalking from '@iconify-icons/fluent-emoji-flat/person-walking';

import { moved } from '../../../../common/img/moved';
import { smartToilet } from '../../../../common/img/smartToilet';

const MAIN = '#36c3bf';
const INK = '#7d98a3';

const lines = (color: string, width: number, shapes: string) =>
  `<g fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round" stroke-linejoin="round">${shapes}</g>`;
const arrow = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})">${lines(MAIN, 7, '<path d="M-22 0h42M6-14 20 0 6 14"/>')}</g>`;

const walkingRight = `<g transform="matrix(-1 0 0 1 32 0)">${personWalking.body}</g>`;

const drop = '<path fill="#fabf5a" d="M0-11c5 6 8 9 8 14a8 8 0 0 1-16 0c0-5 3-8 8-14z"/>';
const pill = (x: number, width: number) => `<rect x="${x}" y="76" width="${width}" height="14" rx="7" fill="${MAIN}"/>`;

/** The seat from above. */
const seat = `
<rect x="76" y="6" width="88" height="26" rx="10" fill="#fff" stroke="#cfe0e6" stroke-width="2"/>
<ellipse cx="120" cy="98" rx="62" ry="74" fill="#fff" stroke="#cfe0e6" stroke-width="2"/>
<ellipse cx="120" cy="102" rx="38" ry="50" fill="#dcebf0"/>`;

const legs = [82, 158].map((x) => `<rect x="${x - 15}" y="96" width="30" height="90" rx="15" fill="#f2c7a5"/>`).join('');
const electrodes = [82, 158]
  .map(
    (x) =>
      `<circle cx="${x}" cy="102" r="16" fill="${MAIN}" fill-opacity=".25"/><circle cx="${x}" cy="102" r="8" fill="${MAIN}"/>`,
  )
  .join('');

const phone = `<rect x="80" y="8" width="80" height="164" rx="14" fill="#52646d"/><rect x="86" y="20" width="68" height="140" rx="6" fill="#fff"/>
${lines('#ff6d6b', 4, '<path d="M90 92h14l6-12 9 34 10-48 8 26h13"/>')}`;

/** The side of the toilet with its open compartment: `pulled` is how far the drawer stands out. */
const compartment = (pulled: number, inside = '') => `
<rect x="14" y="60" width="112" height="96" rx="16" fill="#fff" stroke="#cfe0e6" stroke-width="2"/>
<g transform="translate(${pulled} 0)"><rect x="34" y="84" width="84" height="50" rx="6" fill="#dcebf0" stroke="#b7cdd6" stroke-width="2"/>${inside}
<rect x="114" y="76" width="14" height="66" rx="6" fill="#fff" stroke="#9fb8c2" stroke-width="2"/>
${lines(INK, 4, '<path d="M121 98v22"/>')}</g>`;

const box = (x: number, y: number, used: boolean) => `
<g transform="translate(${x} ${y})"><rect width="56" height="42" rx="6" fill="${used ? '#c9d3d8' : MAIN}"/>
<rect x="8" y="10" width="40" height="8" rx="4" fill="#fff" fill-opacity=".7"/><rect x="20" y="34" width="16" height="8" rx="3" fill="#fabf5a"/></g>`;

/** One drawing for each page of the guides, all 240 × 180. */
export const guidePictures = {
  goToToilet: moved(4, 18, 4.5, walkingRight) + moved(138, 78, 2.5, smartToilet.body),
  betweenTones:
    pill(14, 14) +
    pill(34, 14) +
    [76, 100, 124, 148].map((x) => moved(x, 83, 1.2, drop)).join('') +
    pill(172, 54) +
    lines(INK, 3, '<path stroke-dasharray="1 8" d="M62 112h96"/>'),
  nearPort: `${seat}<circle cx="120" cy="126" r="18" fill="${MAIN}" fill-opacity=".25"/><circle cx="120" cy="126" r="9" fill="${MAIN}"/>${arrow(120, 74, 90)}`,
  touchElectrodes: seat + legs + electrodes,
  watchCurve: phone,
  readReport: `${moved(60, 26, 4, clipboard.body)}<circle cx="170" cy="136" r="24" fill="${MAIN}"/>${lines('#fff', 6, '<path d="m159 137 8 8 15-16"/>')}`,
  openDoor: compartment(44) + arrow(206, 108, 0),
  takeOut: compartment(60) + box(106, 30, true) + arrow(200, 50, -90),
  putIn: compartment(60) + box(106, 42, false) + arrow(200, 60, 90),
  closeDoor: compartment(20, box(46, 88, false)) + arrow(190, 108, 180),
};
