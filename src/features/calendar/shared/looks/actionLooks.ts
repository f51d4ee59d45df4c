/*
 * Gives each action the colours of its screen and the name of the scene at its head. Actions with
 * the same colours are written as one group, listed under their drawing, and `rows` spreads each
 * group into pairs of id and look, which become one table when the module loads. `calendarLookOf`
 * reads that table and falls back to the teal calendar for an id that isn't in it. The pairs are
 * joined by `Object.fromEntries`, so of two rows with the same id the later one wins without a
 * warning.
 */
import { tableOf } from '../../../../ground/tableOf';
import type { ActionDrawing } from './actionDrawings';

/**
 * The first colour and the last, in that order.
 */
type Gradient = readonly [string, string];

export interface ActionLook {
  /** Of the screen, and of the words on its button. */
  actionBgColor: string;
  /**
   * In the looks made by `tone` it is the colour of the screen at a low opacity; those made by
   * `accent` keep the teal one instead.
   */
  actionButtonColor: string;
  /**
   * A name and not the scene itself, which keeps this table free of picture data: the import above
   * is of a type and is gone at run time.
   */
  actionBgImg: ActionDrawing;
  /** Behind the summary. */
  colors: Gradient;
  /** Behind a heading. */
  titleLineColors?: Gradient;
  /** The tone of the pictures behind the lists of who needs it and what it does. */
  crowdAndEffect?: 'blue' | 'orange';
}

/**
 * What a group has in common. The drawing is left out because `rows` adds it for each id.
 */
type Tone = Omit<ActionLook, 'actionBgImg'>;

/**
 * The bare channels, without `rgba(` and opacity, so that one colour can be used at several
 * strengths: `fade(TEAL, 0.2, TEAL, 0.08)` gives `rgba(131,211,210,0.2)` and
 * `rgba(131,211,210,0.08)`.
 */
const TEAL = '131,211,210';
const GREEN = '112,215,191';
/**
 * Used only in the gradients of actions whose main colour is `GREEN`.
 */
const DEEP_GREEN = '109,208,185';
const BLUE = '137,183,246';
const ORANGE = '255,195,110';
const VIOLET = '166,178,255';
const SKY = '132,207,238';

const fade = (from: string, opacity: number, to: string, end: number): Gradient => [
  `rgba(${from},${opacity})`,
  `rgba(${to},${end})`,
];

/** `button` is the opacity of the button's ground. */
const tone = (rgb: string, button = 0.16, colors: Gradient = fade(rgb, 0.2, rgb, 0.08)): Tone => ({
  actionBgColor: `rgba(${rgb},1)`,
  actionButtonColor: `rgba(${rgb},${button})`,
  colors,
});

/**
 * Adds what only some actions have: a line behind the headings, which runs from fully clear to 0.6
 * of the colour, and the tone of the two lists. `look` is given when the button or the gradient
 * differs from the plain tone, as in `lined(BLUE, 'blue', tone(BLUE, 0.2))`; it should be built
 * from the same `rgb`, since the line takes its colour from that argument.
 */
const lined = (rgb: string, crowdAndEffect: 'blue' | 'orange', look = tone(rgb)): Tone => ({
  ...look,
  titleLineColors: fade(rgb, 0, rgb, 0.6),
  crowdAndEffect,
});

/** Actions of one tone, by their drawing. */
const rows = (look: Tone, types: Partial<Record<ActionDrawing, readonly string[]>>) =>
  Object.entries(types).flatMap(([drawing, ids]) =>
    ids.map((id): [string, ActionLook] => [id, { ...look, actionBgImg: drawing as ActionDrawing }]),
  );

/**
 * Has to stand above `actionLooks`: that table is built at once, and both `accent` and one green
 * row read this constant while it is. `accent` copies the drawing `calendar` along with the
 * colours, which does no harm because `rows` writes `actionBgImg` after the spread.
 */
const calendarDefault: ActionLook = { ...tone(TEAL), actionBgImg: 'calendar' };

/** The actions of journeys have one colour of their own. */
const accent = (actionBgColor: string): Tone => ({ ...calendarDefault, actionBgColor });

/**
 * The colours of an action on its screen and the name of its drawing, by the id of its term. Its icon stands in `actionIcons`,
 * and what decorates its article in `ShortScienceBackground`.
 */
export const actionLooks = tableOf(
  Object.fromEntries([
    ...rows(tone(TEAL), {
      healthyDiet: ['healthy_diet', 'DASH_diet', 'mediterranean_diet', 'sisteen_plus_eight_diet'],
      mealReplacement: ['meal_replaycement_supplement'],
      buckwheat: ['buckwheat_replace'],
      corn: ['corn_replace'],
      brownRice: ['brown_rice_replace'],
    }),
    ...rows(tone(GREEN, 0.16, fade(DEEP_GREEN, 0.2, GREEN, 0.08)), { bones: ['bone_health'] }),
    ...rows(tone(GREEN, 0.16, calendarDefault.colors), { supplements: ['chinese_standard_daily_calcium_intake'] }),
    ...rows(tone(GREEN, 0.2, fade(DEEP_GREEN, 0.2, DEEP_GREEN, 0.08)), { bones: ['eating_pressure'] }),
    ...rows(tone(GREEN, 0.2, fade(DEEP_GREEN, 0.2, GREEN, 0.08)), {
      greens: ['rape_supplement_100', 'cabbage_mustard_supplement_100', 'vegetable_supplement_500', 'vegetable_supplement_300'],
      bitterGourd: ['bitter_gourd_supplement_80'],
      beanCurd: ['beancurd_supplement_500'],
      seafood: ['seafood_supplement_20'],
      nuts: ['nut_supplement_25'],
      fruit: ['fruit_supplement_200'],
      eggs: ['egg_supplement'],
      cereals: ['cereal_supplement_200', 'staple_food_supplement_200', 'staple_food_supplement_250'],
      potatoes: ['potato_supplement_50'],
      darkChocolate: ['black_chocolate_supplement'],
      avocado: ['avocado_supplement'],
      mushrooms: ['mushroom_supplement_100'],
      salmon: ['salmon_supplement_200'],
      meat: ['meat_supplement_120'],
      cranberries: ['cranberry_supplement'],
    }),
    ...rows(lined(BLUE, 'blue'), { supplements: ['take_a_calcium_supplement'] }),
    ...rows(tone(BLUE), { supplements: ['VB_immunity'] }),
    ...rows(lined(BLUE, 'blue', tone(BLUE, 0.2)), { supplements: ['supplement_GABA'] }),
    ...rows(lined(ORANGE, 'orange'), { vitaminC: ['VC_supplement'] }),
    ...rows(lined(ORANGE, 'orange', tone(ORANGE, 0.16, fade(ORANGE, 0.16, ORANGE, 0.08))), { supplements: ['VB_supplement'] }),
    ...rows(tone(ORANGE), {
      tomato: ['tomato_supplement_2'],
      orange: ['orange_supplement_1'],
      jujube: ['zizyphus_jujube_supplement_5'],
    }),
    ...rows(tone('253,204,122'), { sunlight: ['lack_of_sunlight'] }),
    ...rows(tone('255,147,136'), { orthopaedics: ['orthopedics_treatment'] }),
    ...rows(tone(VIOLET), { sports: ['appropriate_sports'] }),
    ...rows(tone(VIOLET, 0.2), { sports: ['speed_walking_25', 'jogging_25', 'rope_skipping_25'] }),
    ...rows(tone('197,180,241', 0.2), { meditation: ['moment_of_meditation'] }),
    ...rows(tone(SKY, 0.16, fade(SKY, 0.2, SKY, 0.2)), {
      drinks: ['milk_supplement_500'],
      dairy: ['dairy_supplement_500', 'milk_or_dairy_supplement_500'],
    }),
    ...rows(tone(SKY, 0.2), {
      drinks: ['drink_water_2000', 'drink_suger_free_1000', 'drink_corn_stigma_water_1000'],
      tea: ['drink_tea_1000'],
    }),
    ...rows(tone(SKY), { coffee: ['drink_coffee_25'] }),

    ...rows(accent('#FEB26A'), { fruitAndVegetables: ['supply_vegetables_and_fruits', 'supply_vc'] }),
    ...rows(accent('#6ECCCA'), { hygiene: ['clean_privates'] }),
    ...rows(accent('#E27BA0'), { cranberries: ['supply_cranberry', 'supply_serotonin_food'] }),
    ...rows(accent('#6CA4F5'), { water: ['drink_water'] }),
    ...rows(accent('#93A9D3'), { meditation: ['meditation'] }),
    ...rows(accent('rgba(109,193,167,1)'), { exercise: ['aerobic_exercise'] }),
    ...rows(accent('#F49B9B'), { release: ['emotion_release'] }),
    ...rows(accent('#89E3FE'), { milk: ['supply_calcium'] }),
    ...rows(accent('rgba(255,189,81,1)'), { sunlight: ['sunbathe'] }),
    ...rows(accent('#40D6D7'), { doctor: ['enquire_physical_examination'] }),
    ...rows(accent('#7AC9FF'), { medicine: ['take_medicine'] }),
  ]),
);

/** How an action looks on its screen of the calendar. */
export const calendarLookOf = (type: string) => actionLooks[type] ?? calendarDefault;
