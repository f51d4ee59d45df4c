/*
 * Puts together the scenes of the actions: for each name a hue, one main picture and one or two
 * smaller companions. It holds data alone and draws nothing; the records have the shape of
 * `SceneProps`, so that they can be given to a scene as they are. The names are the link to
 * `actionLooks`, which keeps only the name for each action id, so many actions can share one
 * scene. The icons are imported one by one from their own modules, so a new scene may need a new
 * import as well as a new row.
 */
import alarmClock from '@iconify-icons/fluent-emoji-flat/alarm-clock';
import avocado from '@iconify-icons/fluent-emoji-flat/avocado';
import balloon from '@iconify-icons/fluent-emoji-flat/balloon';
import beans from '@iconify-icons/fluent-emoji-flat/beans';
import blossom from '@iconify-icons/fluent-emoji-flat/blossom';
import bone from '@iconify-icons/fluent-emoji-flat/bone';
import bread from '@iconify-icons/fluent-emoji-flat/bread';
import broccoli from '@iconify-icons/fluent-emoji-flat/broccoli';
import bubbles from '@iconify-icons/fluent-emoji-flat/bubbles';
import calendar from '@iconify-icons/fluent-emoji-flat/calendar';
import carrot from '@iconify-icons/fluent-emoji-flat/carrot';
import cheese from '@iconify-icons/fluent-emoji-flat/cheese-wedge';
import cherries from '@iconify-icons/fluent-emoji-flat/cherries';
import chestnut from '@iconify-icons/fluent-emoji-flat/chestnut';
import chocolate from '@iconify-icons/fluent-emoji-flat/chocolate-bar';
import rice from '@iconify-icons/fluent-emoji-flat/cooked-rice';
import crab from '@iconify-icons/fluent-emoji-flat/crab';
import cucumber from '@iconify-icons/fluent-emoji-flat/cucumber';
import cup from '@iconify-icons/fluent-emoji-flat/cup-with-straw';
import meat from '@iconify-icons/fluent-emoji-flat/cut-of-meat';
import droplet from '@iconify-icons/fluent-emoji-flat/droplet';
import corn from '@iconify-icons/fluent-emoji-flat/ear-of-corn';
import egg from '@iconify-icons/fluent-emoji-flat/egg';
import fish from '@iconify-icons/fluent-emoji-flat/fish';
import milk from '@iconify-icons/fluent-emoji-flat/glass-of-milk';
import grapes from '@iconify-icons/fluent-emoji-flat/grapes';
import salad from '@iconify-icons/fluent-emoji-flat/green-salad';
import herb from '@iconify-icons/fluent-emoji-flat/herb';
import hospital from '@iconify-icons/fluent-emoji-flat/hospital';
import coffee from '@iconify-icons/fluent-emoji-flat/hot-beverage';
import leafyGreen from '@iconify-icons/fluent-emoji-flat/leafy-green';
import lemon from '@iconify-icons/fluent-emoji-flat/lemon';
import lotus from '@iconify-icons/fluent-emoji-flat/lotus';
import mushroom from '@iconify-icons/fluent-emoji-flat/mushroom';
import notes from '@iconify-icons/fluent-emoji-flat/musical-notes';
import peanuts from '@iconify-icons/fluent-emoji-flat/peanuts';
import meditation from '@iconify-icons/fluent-emoji-flat/person-in-lotus-position';
import runner from '@iconify-icons/fluent-emoji-flat/person-running';
import pill from '@iconify-icons/fluent-emoji-flat/pill';
import potato from '@iconify-icons/fluent-emoji-flat/potato';
import poultry from '@iconify-icons/fluent-emoji-flat/poultry-leg';
import apple from '@iconify-icons/fluent-emoji-flat/red-apple';
import runningShoe from '@iconify-icons/fluent-emoji-flat/running-shoe';
import sheaf from '@iconify-icons/fluent-emoji-flat/sheaf-of-rice';
import shrimp from '@iconify-icons/fluent-emoji-flat/shrimp';
import soap from '@iconify-icons/fluent-emoji-flat/soap';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import stethoscope from '@iconify-icons/fluent-emoji-flat/stethoscope';
import strawberry from '@iconify-icons/fluent-emoji-flat/strawberry';
import sun from '@iconify-icons/fluent-emoji-flat/sun';
import sunglasses from '@iconify-icons/fluent-emoji-flat/sunglasses';
import sushi from '@iconify-icons/fluent-emoji-flat/sushi';
import tangerine from '@iconify-icons/fluent-emoji-flat/tangerine';
import teacup from '@iconify-icons/fluent-emoji-flat/teacup-without-handle';
import teapot from '@iconify-icons/fluent-emoji-flat/teapot';
import tomato from '@iconify-icons/fluent-emoji-flat/tomato';
import doctor from '@iconify-icons/fluent-emoji-flat/woman-health-worker';

import type { SceneProps } from '../../../../common/img/Scene';
import { waterGlass } from '../../../../common/img/waterGlass';

/**
 * Taken from the props of the scene, so that the two can't drift apart. Emoji icons and the app's
 * own `waterGlass` both have to fit it, and either may stand in the middle or at the side: `water`
 * has the glass as its main picture, `medicine` as a companion.
 */
type Drawing = SceneProps['main'];

/**
 * The order of the arguments decides the places: the main picture, then the right companion, then
 * the left. Without a left one the list still has two places, the second of them undefined:
 * `drawing(165, chocolate, sparkles)` gives `companions: [sparkles, undefined]`, so whoever reads
 * the list has to expect a gap. The hue is passed on unchanged, and 0 is a real one, used by
 * `release`; it must not be taken for a missing value. In the table below, a key such as
 * `meditation` doesn't hide the import of the same name, so `drawing(256, meditation, lotus,
 * sparkles)` still gets the icon.
 */
const drawing = (hue: number, main: Drawing, right: Drawing, left?: Drawing): SceneProps => ({
  hue,
  main,
  companions: [right, left],
});

/** What stands at the head of an action's screen. `actionLooks` says which action has which. */
export const actionDrawings = {
  calendar: drawing(178, calendar, alarmClock, sparkles),
  healthyDiet: drawing(150, salad, fish, avocado),
  mealReplacement: drawing(178, cup, apple, sheaf),
  buckwheat: drawing(178, sheaf, rice, beans),
  corn: drawing(178, corn, herb, sheaf),
  brownRice: drawing(178, rice, sheaf, herb),
  bones: drawing(165, bone, milk, sun),
  supplements: drawing(212, pill, milk, sparkles),
  greens: drawing(140, leafyGreen, broccoli, herb),
  bitterGourd: drawing(140, cucumber, leafyGreen, sparkles),
  beanCurd: drawing(165, beans, herb, sparkles),
  seafood: drawing(165, shrimp, crab, lemon),
  nuts: drawing(165, chestnut, peanuts, sparkles),
  fruit: drawing(165, apple, grapes, strawberry),
  eggs: drawing(165, egg, bread, tomato),
  cereals: drawing(165, bread, sheaf, rice),
  potatoes: drawing(165, potato, herb, carrot),
  darkChocolate: drawing(165, chocolate, sparkles),
  avocado: drawing(165, avocado, lemon, sparkles),
  mushrooms: drawing(165, mushroom, herb, sparkles),
  salmon: drawing(165, sushi, fish, lemon),
  meat: drawing(165, meat, poultry, herb),
  cranberries: drawing(165, cherries, strawberry, sparkles),
  vitaminC: drawing(36, tangerine, lemon, strawberry),
  tomato: drawing(36, tomato, herb, sparkles),
  orange: drawing(36, tangerine, sparkles),
  jujube: drawing(36, apple, blossom, sparkles),
  sunlight: drawing(40, sun, sunglasses, blossom),
  orthopaedics: drawing(8, stethoscope, bone, sparkles),
  sports: drawing(232, runningShoe, alarmClock, sparkles),
  meditation: drawing(256, meditation, lotus, sparkles),
  drinks: drawing(198, milk, cup, sparkles),
  dairy: drawing(198, cheese, milk, sparkles),
  tea: drawing(198, teacup, teapot, blossom),
  coffee: drawing(198, coffee, sparkles),
  fruitAndVegetables: drawing(30, apple, carrot, broccoli),
  hygiene: drawing(178, soap, bubbles, sparkles),
  water: drawing(215, waterGlass, droplet, sparkles),
  exercise: drawing(160, runner, runningShoe, sparkles),
  release: drawing(0, balloon, notes, sparkles),
  milk: drawing(194, milk, cheese, sparkles),
  doctor: drawing(180, doctor, stethoscope, hospital),
  medicine: drawing(204, pill, waterGlass, sparkles),
};

/**
 * The union of the names above, derived from the table, so a new scene is known here without a
 * second list. `actionLooks` types its rows with it: a name that is renamed or removed above but
 * still used there no longer compiles. This holds only while the table has no wider type
 * annotation; with `Record<string, SceneProps>`, every string would pass as a name.
 */
export type ActionDrawing = keyof typeof actionDrawings;
