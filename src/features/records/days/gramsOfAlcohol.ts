import { rounded } from '../../../ground/rounded';
import type { RecordsData } from '../RecordsData';

const ML_OF_A_LIANG = 55.5;
const GRAMS_OF_AN_ML = 0.8;

/** How much alcohol all of these drinks hold. */
export const gramsOfAlcohol = (drinks: readonly Pick<RecordsData, 'content'>[]) =>
  drinks.reduce((sum, { content }) => sum + volumeOf(content) * (content.alcohol_concentration ?? 0) * GRAMS_OF_AN_ML, 0);

function volumeOf({ value, unit }: RecordsData['content']) {
  const amount = Number(value) || 0;
  return unit === '两' ? rounded(ML_OF_A_LIANG * amount, 2) : amount;
}
