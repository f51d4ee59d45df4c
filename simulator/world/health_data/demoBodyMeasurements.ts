/*
 * Makes up to forty weekly body measurement documents, each with height, weight and BMI, and
 * leaves out one whose time is still to come.
 */
import { clock } from '../../clock';
import { chance } from '../chance';
import { timeOn } from '../timeOn';
import { weightOn } from './demoWeights';

const WEEKS = 40;
const HEIGHT = 165;

/** A weight for every week, on Sunday mornings. */
export const demoBodyMeasurements = () =>
  Array.from({ length: WEEKS }, (_, weeksAgo) => {
    // On a Wednesday day() is 3, so the weeks give 3, 10 and 17 days ago and so on, each a Sunday.
    const daysAgo = clock.dayjs().day() + weeksAgo * 7;
    const weight = weightOn(daysAgo);
    // Number drops a trailing zero: 165 becomes 165.0, then 165.
    const entry = (id: string, value: number, unit: string) => ({
      term_ref: `lab_tests:${id}`,
      value: String(Number(value.toFixed(1))),
      unit,
    });
    const seconds = timeOn(daysAgo, 8, Math.floor(chance(weeksAgo) * 40));
    return {
      _id: `demo-body-measurements-${seconds}`,
      category: 'body_measurements',
      start_time: seconds,
      end_time: seconds,
      entries: [entry('BodyHeight', HEIGHT, 'cm'), entry('Weight', weight, 'kg'), entry('BMI', weight / (HEIGHT / 100) ** 2, '')],
      tags: [],
    };
  }).filter(({ start_time }) => start_time * 1000 < clock.now());
