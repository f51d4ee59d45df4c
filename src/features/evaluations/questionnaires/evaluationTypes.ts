/*
 * Builds the look of each questionnaire, its colours and three SVG drawings, to be found by id.
 * Two emoji and the name of a ground go through `draw`, which returns the markup for a small icon,
 * a larger one and a wide image. The results are joined with the colours of the same id in one map
 * when the module loads. Lookups hand out those same objects afterwards, so a caller that changed
 * one would change it for all.
 */
import balance from '@iconify-icons/fluent-emoji-flat/balance-scale';
import barChart from '@iconify-icons/fluent-emoji-flat/bar-chart';
import beatingHeart from '@iconify-icons/fluent-emoji-flat/beating-heart';
import beer from '@iconify-icons/fluent-emoji-flat/beer-mug';
import bone from '@iconify-icons/fluent-emoji-flat/bone';
import broccoli from '@iconify-icons/fluent-emoji-flat/broccoli';
import clipboard from '@iconify-icons/fluent-emoji-flat/clipboard';
import doughnut from '@iconify-icons/fluent-emoji-flat/doughnut';
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import milk from '@iconify-icons/fluent-emoji-flat/glass-of-milk';
import salad from '@iconify-icons/fluent-emoji-flat/green-salad';
import growingHeart from '@iconify-icons/fluent-emoji-flat/growing-heart';
import lightning from '@iconify-icons/fluent-emoji-flat/high-voltage';
import hourglass from '@iconify-icons/fluent-emoji-flat/hourglass-done';
import leaf from '@iconify-icons/fluent-emoji-flat/leaf-fluttering-in-wind';
import leafyGreen from '@iconify-icons/fluent-emoji-flat/leafy-green';
import lotus from '@iconify-icons/fluent-emoji-flat/lotus';
import lens from '@iconify-icons/fluent-emoji-flat/magnifying-glass-tilted-left';
import noSmoking from '@iconify-icons/fluent-emoji-flat/no-smoking';
import rainbow from '@iconify-icons/fluent-emoji-flat/rainbow';
import apple from '@iconify-icons/fluent-emoji-flat/red-apple';
import shield from '@iconify-icons/fluent-emoji-flat/shield';
import bowl from '@iconify-icons/fluent-emoji-flat/steaming-bowl';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';
import stopwatch from '@iconify-icons/fluent-emoji-flat/stopwatch';
import cloudySun from '@iconify-icons/fluent-emoji-flat/sun-behind-cloud';
import rainySun from '@iconify-icons/fluent-emoji-flat/sun-behind-rain-cloud';
import umbrella from '@iconify-icons/fluent-emoji-flat/umbrella-with-rain-drops';
import wind from '@iconify-icons/fluent-emoji-flat/wind-face';
import wine from '@iconify-icons/fluent-emoji-flat/wine-glass';

import { moved } from '../../../common/img/moved';
import { CONFIG } from '../../../ground/requests';
import { colorsOf, type EvaluationColors } from './colorsOf';

/** Drawings are SVG shapes, in which `currentColor` is the accent. */
interface EvaluationType extends EvaluationColors {
  /** 78 × 78. */
  bgIcon: string;
  /** 135 × 135. */
  basicIcon: string;
  /** 360 × 240. */
  bgImage: string;
}

/**
 * The part of an icon that is used here, its inner SVG markup. The icon's own size is not read, so
 * the scales in `draw` fit only icons as large as the present ones.
 */
interface Picture {
  body: string;
}

/** What lies in the coloured ground at the top of a page. */
const grounds = {
  hills: '<path d="M0 190Q70 110 150 170T360 130V240H0z"/><path d="M0 220Q110 150 210 205T360 180V240H0z"/>',
  waves:
    '<path d="M0 120Q45 95 90 120T180 120T270 120T360 120V240H0z"/><path d="M0 170Q45 145 90 170T180 170T270 170T360 170V240H0z"/>',
  rings:
    '<g fill="none" stroke="currentColor" stroke-width="14"><circle cx="280" cy="110" r="50"/><circle cx="280" cy="110" r="90"/><circle cx="280" cy="110" r="130"/></g>',
  bubbles:
    '<circle cx="40" cy="190" r="46"/><circle cx="120" cy="110" r="22"/><circle cx="210" cy="200" r="30"/><circle cx="320" cy="70" r="60"/><circle cx="250" cy="120" r="12"/>',
  rays: '<path d="M360 0L0 60V0z"/><path d="M360 0L0 190V120z"/><path d="M360 0L130 240H20z"/><path d="M360 0L290 240H210z"/>',
  leaves:
    '<path d="M20 230Q10 130 110 110Q120 210 20 230z"/><path d="M170 240Q170 170 240 160Q240 230 170 240z"/><path d="M260 120Q250 40 340 20Q350 100 260 120z"/>',
  rain: '<g fill="none" stroke="currentColor" stroke-width="10" stroke-linecap="round"><path d="M40 60l-16 40M110 30l-16 40M90 140l-16 40M180 90l-16 40M250 40l-16 40M240 160l-16 40M320 100l-16 40M160 190l-12 30"/></g>',
  steps:
    '<rect x="20" y="170" width="52" height="70" rx="12"/><rect x="92" y="140" width="52" height="100" rx="12"/><rect x="164" y="110" width="52" height="130" rx="12"/><rect x="236" y="80" width="52" height="160" rx="12"/><rect x="308" y="50" width="52" height="190" rx="12"/>',
};

/** The lower edge is a bow, which the ground's own shapes keep to. */
const BOW = '<path d="M0 0H360V216Q180 264 0 216z"/>';

/**
 * The topic stands alone in the small icon; in the larger one the companion comes after it, so it
 * lies on top where they meet. Scale 1.5 makes 48 of a 32-unit icon, which leaves 15 on either
 * side of 78. In the image, the bow ends at 216 at the sides and at (216 + 2 × 264 + 216) / 4 =
 * 240 in the middle, the full height. Rings and rain are strokes without a fill, so they need
 * `stroke-opacity` to be as faint as the other grounds.
 */
const draw = (topic: Picture, companion: Picture, ground: keyof typeof grounds) => ({
  bgIcon: `<rect width="78" height="78" fill="currentColor" fill-opacity=".14"/>${moved(15, 15, 1.5, topic.body)}`,
  basicIcon: `<circle cx="67.5" cy="67.5" r="60" fill="#fff" fill-opacity=".7"/>${moved(24, 20, 2.7, topic.body)}${moved(84, 84, 1.3, companion.body)}`,
  bgImage: `<clipPath id="bow">${BOW}</clipPath><g fill="currentColor" fill-opacity=".18">${BOW}</g><g clip-path="url(#bow)" fill="currentColor" fill-opacity=".07" stroke-opacity=".07">${grounds[ground]}</g>`,
});

/**
 * Three entries below share this drawing, and `colorsOf` gives them the same accent as well.
 */
const bones = draw(bone, milk, 'steps');
/**
 * This is also the drawing of `default`, so an unknown id looks like `test_office_habit` apart
 * from the colours.
 */
const other = draw(clipboard, lens, 'hills');

/**
 * The keys are also looked up in `colorsOf`. An id that is added only here is drawn in
 * `PLAIN_ACCENT`, as `default` is.
 */
const drawings = {
  depression: draw(rainySun, rainbow, 'rain'),
  gastric_carcinoma: draw(bowl, leafyGreen, 'bubbles'),
  insulin_resistance: draw(doughnut, barChart, 'steps'),
  vascular_age: draw(beatingHeart, stopwatch, 'waves'),
  osteoposis_1min: bones,
  colon_cancer: draw(broccoli, shield, 'leaves'),
  anxiety: draw(lotus, leaf, 'rings'),
  tobacco_dependence: draw(noSmoking, wind, 'waves'),
  alcohol_skilled: draw(wine, balance, 'bubbles'),
  alcohol_dependent: draw(beer, droplet, 'bubbles'),
  depression_test: draw(umbrella, cloudySun, 'rain'),
  a_pattern_character: draw(lightning, hourglass, 'rays'),
  cardiovascular_event: draw(stethoscope, growingHeart, 'rings'),
  ostoposis: bones,
  diet_calorie: draw(salad, apple, 'leaves'),
  [CONFIG.bone_questionnaire]: bones,
  test_office_habit: other,
  default: other,
};

/** How each questionnaire looks, by its id. */
export const EVALUATION_TYPE = new Map(
  Object.entries(drawings).map(([id, drawn]): [string, EvaluationType] => [id, { ...colorsOf(id), ...drawn }]),
);

/**
 * The assertion holds as long as `drawings` has its `default` entry. Without that, an unknown id
 * would give undefined, and reading a colour from the result would throw.
 */
export const evaluationTypeOf = (id = '') => EVALUATION_TYPE.get(id) ?? EVALUATION_TYPE.get('default')!;
