/*
 * Builds SVG drawings as plain objects of a viewBox and a body, ready to be spread into a Drawing.
 * Ball, halo and sheen share one 240 by 240 square so that they can lie on top of each other, and
 * circleOf picks a ready set of the three by the number of risks. The sets are made once, when the
 * module loads, and handed out as the same objects each time. The other drawings set emoji bodies
 * on a painted ground.
 */
import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import compass from '@iconify-icons/fluent-emoji-flat/compass';
import greenHeart from '@iconify-icons/fluent-emoji-flat/green-heart';
import mountain from '@iconify-icons/fluent-emoji-flat/mountain';
import seedling from '@iconify-icons/fluent-emoji-flat/seedling';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import telescope from '@iconify-icons/fluent-emoji-flat/telescope';
import healthWorker from '@iconify-icons/fluent-emoji-flat/woman-health-worker';

import { moved } from '../../../../common/img/moved';

/**
 * The order within a palette matters: stops takes the tones by position, from light to dark.
 */
const GREEN = ['#7FF7EA', '#00CDBD', '#006F72'] as const;
const RED = ['#FFB3A8', '#F76060', '#8E2430'] as const;
const GRAY = ['#B9BDBF', '#6F7577', '#34383A'] as const;

type Tones = readonly [light: string, middle: string, dark: string];

/**
 * The first stop has no offset, which SVG reads as 0, so the tones sit at 0, .5 and 1.
 */
const stops = ([light, middle, dark]: Tones) =>
  `<stop stop-color="${light}"/><stop offset=".5" stop-color="${middle}"/><stop offset="1" stop-color="${dark}"/>`;

/** A ball that lies still. Red comes into it from below, so far. */
const ball = (name: string, tones: Tones, red = 0) => ({
  viewBox: '0 0 240 240',
  body: `<radialGradient id="ball-${name}" cx="36%" cy="30%" r="78%">${stops(tones)}</radialGradient>
<radialGradient id="ball-red-${name}"><stop stop-color="#FF6B62"/><stop offset=".55" stop-color="#F76060" stop-opacity=".8"/><stop offset="1" stop-color="#F76060" stop-opacity="0"/></radialGradient>
<clipPath id="ball-clip-${name}"><circle cx="120" cy="120" r="78"/></clipPath>
<circle cx="120" cy="120" r="78" fill="url(#ball-${name})"/>
<g clip-path="url(#ball-clip-${name})"><circle cx="72" cy="176" r="${red}" fill="url(#ball-red-${name})"/></g>`,
});

/** A halo that is wider on one side, so that people see it turn. */
const halo = (name: string, color: string) => ({
  viewBox: '0 0 240 240',
  body: `<radialGradient id="halo-${name}"><stop offset=".45" stop-color="${color}" stop-opacity=".5"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>
<ellipse cx="128" cy="114" rx="110" ry="98" fill="url(#halo-${name})" transform="rotate(-28 120 120)"/>
<circle cx="120" cy="120" r="94" fill="none" stroke="${color}" stroke-opacity=".35" stroke-dasharray="150 441" stroke-linecap="round" stroke-width="1.500"/>`,
});

/** Light that wanders over the ball. */
const sheen = (name: string, color: string) => ({
  viewBox: '0 0 240 240',
  body: `<radialGradient id="sheen-${name}"><stop stop-color="${color}" stop-opacity=".7"/><stop offset="1" stop-color="${color}" stop-opacity="0"/></radialGradient>
<ellipse cx="148" cy="84" rx="46" ry="32" fill="url(#sheen-${name})" transform="rotate(40 148 84)"/>
<ellipse cx="92" cy="158" rx="34" ry="20" fill="url(#sheen-${name})" fill-opacity=".6" transform="rotate(40 92 158)"/>`,
});

/**
 * The name ends up in the gradient ids, so two lights of different colours need different names.
 * In the halo, the dash of 150 and the gap of 441 add up to 591, just over the circumference 2π ·
 * 94 ≈ 590.6, so a single arc of about a quarter shows, and its turning can be seen.
 */
const greenLight = { circleShadowBg: halo('green', '#00DCCA'), circleBlurBg: sheen('green', '#D8FFFA') };
const redLight = { circleShadowBg: halo('red', '#F76060'), circleBlurBg: sheen('red', '#FFE1DC') };

/**
 * Must stay sorted from high to low, because circleOf takes the first entry whose `from` is
 * reached. With 4 risks, 8 and 5 are passed over and 3 matches: a green ball with red of radius
 * 104, in green light. The names must be unique, and `red-green` would clash too: its id
 * `ball-red-green` is already that of the red gradient in the ball named `green`.
 */
const circles = [
  { from: 8, circleBg: ball('red', RED), ...redLight },
  { from: 5, circleBg: ball('red-140', GREEN, 150), ...redLight },
  { from: 3, circleBg: ball('red-65', GREEN, 104), ...greenLight },
  { from: 1, circleBg: ball('red-20', GREEN, 62), ...greenLight },
  { from: 0, circleBg: ball('green', GREEN), ...greenLight },
];
/**
 * Used for '--', which circleOf lets match no entry, and for a number that reaches no `from`, such
 * as NaN.
 */
const unknown = {
  circleBg: ball('gray', GRAY),
  circleShadowBg: halo('white', '#FFFFFF'),
  circleBlurBg: sheen('white', '#FFFFFF'),
};

/** How the person is: a ball in its light, by the number of risks to improve. */
export const circleOf = (risks: number | '--') => circles.find(({ from }) => risks !== '--' && risks >= from) ?? unknown;

/** At the edge of the card that invites to a journey. */
export const joiningJourney = {
  viewBox: '0 0 96 96',
  body: `<circle cx="58" cy="48" r="46" fill="#00DCCA" fill-opacity=".12"/>${moved(20, 18, 2, mountain.body)}${moved(58, 58, 0.9, seedling.body)}${moved(66, 6, 0.7, sparkles.body)}`,
};

/** On the card that leads to all journeys. */
export const newJourney = {
  viewBox: '0 0 96 72',
  body: `<circle cx="34" cy="46" r="34" fill="#89B7F6" fill-opacity=".14"/>${moved(4, 12, 1.8, telescope.body)}${moved(62, 8, 0.8, compass.body)}`,
};

/**
 * SVG paints in the order of the text, so the ground comes first, then the circles, the figure,
 * the pills with their bars, and the small emojis last. Each bar is centred in its pill: 28 + 28 /
 * 2 and 39 + 6 / 2 are both 42. Whoever moves a pill has to move its bar and emoji along.
 */
export const serviceBanner = {
  viewBox: '0 0 343 120',
  body: `<linearGradient id="service" x2="1" y2="1"><stop stop-color="#12504F"/><stop offset="1" stop-color="#1B2B3F"/></linearGradient>
<rect width="343" height="120" fill="url(#service)"/><circle cx="262" cy="66" r="92" fill="#00DCCA" fill-opacity=".1"/><circle cx="262" cy="66" r="62" fill="#00DCCA" fill-opacity=".12"/>
${moved(206, 8, 3.5, healthWorker.body)}
<g fill="#fff"><rect x="24" y="28" width="128" height="28" rx="14" fill-opacity=".16"/><rect x="52" y="66" width="116" height="28" rx="14" fill-opacity=".1"/></g>
<g fill="#fff" fill-opacity=".5"><rect x="58" y="39" width="72" height="6" rx="3"/><rect x="86" y="77" width="58" height="6" rx="3"/></g>
${moved(28, 30, 0.75, clipboard.body)}${moved(57, 69, 0.7, greenHeart.body)}`,
};
