/*
 * Draws the faded shapes behind the top of an article and, in their upper right corner, a small
 * picture that suits the action. The pictures are put together once, when the module loads, and
 * stay plain strings of SVG; a render only looks one up by the action's type and sets it into the
 * body of the backdrop. A type that is in neither this table nor `JOURNEY_ACTION_SETTINGS` gets
 * the book, while one that stands only in those settings gets the shapes without a picture.
 */
import briefs from '@iconify-icons/fluent-emoji-flat/briefs';
import bubbles from '@iconify-icons/fluent-emoji-flat/bubbles';
import cherries from '@iconify-icons/fluent-emoji-flat/cherries';
import bulb from '@iconify-icons/fluent-emoji-flat/light-bulb';
import magnifier from '@iconify-icons/fluent-emoji-flat/magnifying-glass-tilted-left';
import book from '@iconify-icons/fluent-emoji-flat/open-book';
import soap from '@iconify-icons/fluent-emoji-flat/soap';
import sparkles from '@iconify-icons/fluent-emoji-flat/sparkles';
import strawberry from '@iconify-icons/fluent-emoji-flat/strawberry';
import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { moved } from '../../../../common/img/moved';
import { tableOf } from '../../../../ground/tableOf';
import { Drawing } from '../../../../platform/views/Drawing';
import { JOURNEY_ACTION_SETTINGS } from './actionIcons';

/**
 * The one part of an icon's data that is used here: its SVG markup without the outer `svg`
 * element, so that several can be joined in one body.
 */
type Shape = { body: string };

/** In a space of 80 × 72. */
const drawing = (main: Shape, beside: Shape) => moved(16, 8, 2, main.body) + moved(0, 2, 0.8, beside.body);

/**
 * Kept by name because several ids share the picture, so a change here shows for all of them.
 */
const article = drawing(book, sparkles);
const hygiene = drawing(soap, bubbles);
const reasons = drawing(magnifier, bulb);
const underwear = drawing(briefs, sparkles);

/** By the id of the action's term, as in `actionLooks`. */
const shortScienceBgIcon = tableOf({
  urinary_system_infection_first_letter: article,
  scientific_test_planning_first_letter: article,
  emotion_relieve_first_letter: article,
  precise_nutrition_first_letter: article,
  important_drink_water: article,
  important_regular_test: article,
  urinary_system_infection_treatment: article,
  ask_supply_serotonin_food: article,
  introduce_dopamine_and_endorphins: article,
  introduce_gene: article,
  default: article,
  calendarDefault: article,
  prepare_cranberry: drawing(cherries, strawberry),
  ask_sexual_life_clean: hygiene,
  cleaning_before_after_sex: hygiene,
  sexual_hygiene: hygiene,
  urinary_system_infection_ineffective_reason: reasons,
  reason_of_regular_test: reasons,
  change_underwear: underwear,
  clean_private: underwear,
});

/** Only actions that the app knows nothing of share a drawing. */
const iconOf = (type: string) => shortScienceBgIcon[type] ?? (JOURNEY_ACTION_SETTINGS[type] ? undefined : article);

/** Lies over the top of a screen with an article, whose text stays as dark as it is. `type` is the action's. */
export function ShortScienceBackground({ type }: { type: string }) {
  // An SVG gradient is found by its id. An id of its own for each instance keeps two backdrops on
  // one page from filling their shapes from each other's gradient.
  const fade = useId();
  const icon = iconOf(type);
  return (
    <View style={styles.picture}>
      <Drawing
        viewBox="0 0 375 340"
        body={`<linearGradient id="${fade}" x2="0" y2="1"><stop stop-color="#83d3d2" stop-opacity=".42"/><stop offset="1" stop-color="#83d3d2" stop-opacity="0"/></linearGradient>
<g fill="url(#${fade})"><path d="M0 0h375v150c-60 60-130 30-200 70S50 290 0 250z"/><path d="M150 0h225v250c-40 20-70-20-80-80S190 90 150 0z"/></g>
<g fill="#fff"><circle cx="330" cy="38" r="56" fill-opacity=".4"/></g>
${icon ? moved(288, 2, 1, icon) : ''}`}
      />
    </View>
  );
}

/**
 * The ratio is that of the `viewBox`, so the height follows the width and nothing is cut or
 * stretched. With `multiply`, the picture can only darken what lies beneath it. As it covers the
 * content, `pointerEvents: 'none'` is what lets presses reach the controls below.
 */
const styles = StyleSheet.create({
  picture: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    aspectRatio: 375 / 340,
    mixBlendMode: 'multiply',
    pointerEvents: 'none',
  },
});
