import { clock } from '../../clock';
import { chance } from '../chance';

const WEEKS = 40;
const HEIGHT = 165;

/** A weight for every week, on Sunday mornings, slowly going down. */
export const demoBodyMeasurements = () =>
  Array.from({ length: WEEKS }, (_, weeksAgo) => {
    const sunday = clock.dayjs().startOf('week').subtract(weeksAgo, 'week');
    const weight = 56 + weeksAgo * 0.12 + chance(weeksAgo + 1);
    const entry = (id: string, value: number, unit: string) => ({
      term_ref: `lab_tests:${id}`,
      value: String(Number(value.toFixed(1))),
      unit,
    });
    const seconds = sunday
      .hour(8)
      .minute(Math.floor(chance(weeksAgo) * 40))
      .unix();
    return {
      _id: `demo-body-measurements-${seconds}`,
      category: 'body_measurements',
      start_time: seconds,
      end_time: seconds,
      entries: [entry('BodyHeight', HEIGHT, 'cm'), entry('Weight', weight, 'kg'), entry('BMI', weight / (HEIGHT / 100) ** 2, '')],
      tags: [],
    };
  }).filter(({ start_time }) => start_time * 1000 < clock.now());
