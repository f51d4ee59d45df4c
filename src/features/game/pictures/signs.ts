/*
 * Composes the small pictures for the game's actions and its basket, as SVG strings that share one
 * square view box. Larger signs reuse smaller ones: the sack of fertilizer appears in two further
 * signs, and the ripe tomato comes from the plant drawings, so a change to either shows in several
 * places. Constants are evaluated from top to bottom, so each part has to stand above the signs
 * that use it.
 */
import scissors from '@iconify-icons/fluent-emoji-flat/scissors';

import { moved } from '../../../common/img/moved';
import { ripeTomato } from './plantDrawings';

/** Each sign is 64 × 64. */
export const SIGN_VIEW_BOX = '0 0 64 64';

const sprig =
  '<path fill="none" stroke="#3f9f69" stroke-width="2.5" stroke-linecap="round" d="M0 9V-2"/><path fill="#5fb77c" d="M0 1C-9 2-12-4-12-9-5-9 0-6 0 1z"/><path fill="#7ecb92" d="M0-2C0-9 5-13 12-12c0 7-5 11-12 10z"/>';
const sack = `<path fill="#e9c692" d="M15 22h34c7 9 10 19 9 29-1 7-6 9-26 9S7 58 6 51c-1-10 2-20 9-29z"/><path fill="#f5dcb2" d="M17 22h27c5 10 8 19 7 27-1 5-5 7-21 7S9 54 8 49c0-9 3-18 9-27z"/>
<path fill="#f5dcb2" d="M17 20C13 14 12 9 13 5c5 2 8 0 11-2 3 3 6 3 8 0 3 3 6 3 9 0 3 2 6 4 10 2 1 4 0 9-4 15z"/><path stroke="#5ac0a0" stroke-width="5" stroke-linecap="round" d="M16 21h32"/>`;

/**
 * Later signs scale and turn this as one piece, with the sprig already on the sack.
 */
export const fertilizer = `${sack}${moved(31, 42, 1.05, sprig)}`;

/**
 * The sack shrinks to make room for the badge. The white disc of 14 under the orange one of 11.5
 * leaves a ring of 2.5, and its edge at x 63 stays within the view box.
 */
export const collectFertilizer = `${moved(0, 3, 0.92, fertilizer)}<circle cx="49" cy="48" r="14" fill="#fff"/><circle cx="49" cy="48" r="11.5" fill="#fabf5a"/><path stroke="#fff" stroke-width="3.6" stroke-linecap="round" d="M49 42v12M43 48h12"/>`;

const seed = '<path fill="#d9b676" d="M0-6c4 4 5 8 0 11-5-3-4-7 0-11z"/>';
/**
 * The packet is tipped so that its coloured end points down to the left, towards the seeds. Its
 * sprig is turned by another 180, which leaves it at 38 degrees instead of nearly upside down.
 */
export const sow = `<g transform="translate(33 24) rotate(-142)"><path fill="#e4f5f1" d="M-14-20h28v38h-28z"/><path fill="#5ac0a0" d="M-14-20h28v9h-28z"/><g transform="rotate(180) translate(0 -3)">${sprig}</g></g>
<g transform="translate(17 45) rotate(20)">${seed}</g><g transform="translate(27 51)">${seed}</g><g transform="translate(12 56) rotate(-24)">${seed}</g>`;

/**
 * The grains lie below and to the left, where the mouth of the tipped sack points.
 */
const grains = [
  [13, 44],
  [20, 50],
  [9, 53],
  [16, 59],
  [26, 57],
]
  .map(([x, y]) => `<circle cx="${x}" cy="${y}" r="2.8"/>`)
  .join('');
/**
 * Read from the right: the middle of the sack, (31, 36), goes to the origin, so that scaling and
 * turning happen about it, and then it moves to (38, 26).
 */
export const fertilize = `<g transform="translate(38 26) rotate(-122) scale(.74) translate(-31 -36)">${fertilizer}</g><g fill="#b98a5a">${grains}</g>`;

/**
 * Recolours the red parts of the icon. The match is on the exact text, capitals included; where it
 * isn't found, the icon keeps its colour.
 */
export const harvest = `${moved(27, 25, 1.35, ripeTomato)}${moved(30, 2, 0.95, scissors.body.replaceAll('#F8312F', '#36c3bf'))}`;

/**
 * The handle comes first and the basket last, so the tomatoes hang in front of the handle and
 * their lower ends vanish behind the rim.
 */
export const basket = `<path fill="none" stroke="#c28f56" stroke-width="4.5" d="M12 34C12 2 52 2 52 34"/>${moved(20, 18, 0.62, ripeTomato)}${moved(44, 18, 0.62, ripeTomato)}${moved(32, 14, 0.72, ripeTomato)}
<path fill="#dda968" d="M7 33h50l-6 24c-1 2-2 3-5 3H18c-3 0-4-1-5-3z"/><path fill="none" stroke="#c28f56" stroke-width="2.5" d="M11 42h42M13 50h38M22 34l3 26M32 34v26M42 34l-3 26"/><path stroke="#edc48c" stroke-width="6" stroke-linecap="round" d="M7 33h50"/>`;

/** Of 176 × 60, its tip in the middle of the lower edge. */
export const speechBubble =
  '<path fill="#fff" d="M16 0h144a16 16 0 0 1 16 16v20a16 16 0 0 1-16 16H97l-9 8-9-8H16A16 16 0 0 1 0 36V16A16 16 0 0 1 16 0z"/>';
