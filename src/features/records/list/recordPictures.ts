import beatingHeart from '@iconify-icons/fluent-emoji-flat/beating-heart';
import beerMug from '@iconify-icons/fluent-emoji-flat/beer-mug';
import cloud from '@iconify-icons/fluent-emoji-flat/cloud';
import crescentMoon from '@iconify-icons/fluent-emoji-flat/crescent-moon';
import footprints from '@iconify-icons/fluent-emoji-flat/footprints';
import lungs from '@iconify-icons/fluent-emoji-flat/lungs';
import pill from '@iconify-icons/fluent-emoji-flat/pill';
import star from '@iconify-icons/fluent-emoji-flat/star';
import wineGlass from '@iconify-icons/fluent-emoji-flat/wine-glass';
import zzz from '@iconify-icons/fluent-emoji-flat/zzz';

/** A drawing of 32 × 32 by its middle. */
const placed = ({ body }: { body: string }, x: number, y: number, scale: number, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn}) scale(${scale}) translate(-16 -16)">${body}</g>`;

/** What the pictures have in common: things before a dim moon of one hue, with a few sparks around. */
const scene = (hue: number, things: string) => `
<circle cx="62" cy="58" r="50" fill="hsl(${hue}, 45%, 15%)"/><circle cx="62" cy="58" r="38" fill="hsl(${hue}, 48%, 22%)"/>
<g fill="hsl(${hue}, 80%, 78%)"><circle cx="14" cy="24" r="2.4"/><circle cx="109" cy="20" r="1.6"/><circle cx="113" cy="88" r="2"/><circle cx="10" cy="86" r="1.5"/></g>
${things}`;

const tablet = (x: number, y: number, turn: number) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><circle r="13" fill="#cfe4ff"/><circle r="13" cy="-2" fill="#fff"/><path d="M-7-2H7" stroke="#b4d3f7" stroke-width="2.4" stroke-linecap="round"/></g>`;

const bodyScale = `
<rect x="26" y="24" width="72" height="72" rx="17" fill="#5b8fd9"/><rect x="26" y="20" width="72" height="72" rx="17" fill="#d6ecff"/>
<rect x="44" y="27" width="36" height="17" rx="6" fill="#1d3b53"/><path d="M52 35.500h5m4 0h5m4 0h3" stroke="#00dcca" stroke-width="4.500" stroke-linecap="round"/>
${placed({ body: footprints.body.replaceAll('#533566', '#8dbdec') }, 62, 68, 1.25)}`;

const pulse = `
<path d="M14 62h20l5-9 9 22 10-36 9 31 5-8h38" fill="none" stroke="#fff" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>`;

const pressureGauge = `
<path d="M62 84c0 18 30 22 36 6" fill="none" stroke="#8b7bb8" stroke-width="5" stroke-linecap="round"/>
<path d="M91 72c0-10 18-10 18 0 0 9-3 19-9 19s-9-10-9-19z" fill="#7c5fd3"/><path d="M96 70c0-4 3-5 5-5" fill="none" stroke="#c3b3f5" stroke-width="2.600" stroke-linecap="round"/>
<circle cx="56" cy="52" r="34" fill="#00a6ed"/><circle cx="56" cy="52" r="28" fill="#f1faff"/>
<g fill="none" stroke-width="6"><path d="M37 63a22 22 0 0 1 8-30" stroke="#00dcca"/><path d="M48 31.500a22 22 0 0 1 18 .8" stroke="#fdc91a"/><path d="M69 34a22 22 0 0 1 6 29" stroke="#fa6b6b"/></g>
<path d="m56 54 9-15" stroke="#1d3b53" stroke-width="4" stroke-linecap="round"/><circle cx="56" cy="54" r="5" fill="#1d3b53"/>`;

const oxygen = `
<g transform="translate(94 30)"><circle r="18" fill="#7fd6ff"/><circle r="18" cx="-1.500" cy="-1.500" fill="#c8efff"/>
<g fill="none" stroke="#0b6fa8" stroke-width="3.200" stroke-linecap="round" stroke-linejoin="round"><circle cx="-4.500" r="6"/><path d="M6 3c1-3 6-2 5 1-.6 2-3 3-5 5.500h5.500" stroke-width="2.400"/></g></g>
<circle cx="23" cy="40" r="6" fill="#7fd6ff"/><circle cx="15" cy="54" r="3.500" fill="#7fd6ff"/>`;

/** SVG drawings of 120 × 120 for a black ground, one for each kind of record. */
export const recordPictures = {
  drinking: scene(36, placed(wineGlass, 94, 66, 1.8, 12) + placed(beerMug, 50, 60, 2.1, -6)),
  weight: scene(212, bodyScale),
  heart_rate: scene(346, placed(beatingHeart, 62, 56, 2.5) + pulse),
  medical: scene(160, tablet(90, 38, 20) + placed(pill, 52, 56, 2.2) + tablet(84, 82, -24)),
  sleep: scene(
    248,
    placed(crescentMoon, 58, 54, 2.3, 8) + placed(star, 92, 26, 0.6, 12) + placed(zzz, 46, 42, 0.9) + placed(cloud, 72, 88, 1.6),
  ),
  blood_pressure: scene(268, pressureGauge),
  blood_oxygen: scene(196, placed(lungs, 58, 62, 2.1) + oxygen),
};
