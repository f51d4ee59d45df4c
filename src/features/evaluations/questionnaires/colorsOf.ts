import { CONFIG } from '../../../ground/requests';

const BONES = '#8A6A1F';

/** The accent of each questionnaire, dark enough for white text. */
const accents = new Map([
  ['depression', '#4A6BB5'],
  ['gastric_carcinoma', '#B2581D'],
  ['insulin_resistance', '#22739F'],
  ['vascular_age', '#C0453F'],
  ['osteoposis_1min', BONES],
  ['colon_cancer', '#A84A72'],
  ['anxiety', '#7458B8'],
  ['tobacco_dependence', '#546E75'],
  ['alcohol_skilled', '#96602A'],
  ['alcohol_dependent', '#9A4F3A'],
  ['depression_test', '#3F66A8'],
  ['a_pattern_character', '#AD5418'],
  ['cardiovascular_event', '#B83C50'],
  ['ostoposis', BONES],
  ['diet_calorie', '#3E7D3A'],
  [CONFIG.bone_questionnaire, BONES],
  ['test_office_habit', '#4D6A8C'],
]);
export const PLAIN_ACCENT = '#12807C';

/** How strongly the ground of a page takes the accent. */
const GROUND_SHARE = 0.06;

/** Opaque, since a page is also shared as a picture. */
const mixedWithWhite = (color: string, share: number) =>
  `rgba(${[1, 3, 5].map((at) => Math.round(255 - (255 - parseInt(color.slice(at, at + 2), 16)) * share)).join()},1)`;

/** The colours of a questionnaire by its id. The questions of a report have none. */
export function colorsOf(id = '') {
  const color = accents.get(id) ?? PLAIN_ACCENT;
  return { color, bgColor: `${color}33`, lightBgColor: mixedWithWhite(color, GROUND_SHARE) };
}

export type EvaluationColors = ReturnType<typeof colorsOf>;
