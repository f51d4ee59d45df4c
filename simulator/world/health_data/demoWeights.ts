/*
 * Makes the demo weighings of the last 56 days, and gives other code the weight for a day. The
 * chosen days become documents in weighing, and those still to come are dropped.
 */
import { clock } from '../../clock';
import { chance } from '../chance';
import { timeOn } from '../timeOn';
import { bodyComposition } from './bodyComposition';

const DAYS = 56;
/**
 * This day passes the filter whatever chance says, so the demo has a weighing with a resistance of
 * 0.
 */
const IN_SOCKS = 4;

/** Slowly going down, until today. */
export const weightOn = (daysAgo: number) => Number((55.4 + daysAgo * 0.02 + chance(daysAgo + 2)).toFixed(1));

/** Eight weeks: mostly on the scale in the morning, once in socks, and now and then typed in. */
export const demoWeights = () =>
  Array.from({ length: DAYS }, (_, daysAgo) => daysAgo)
    .filter((daysAgo) => daysAgo === IN_SOCKS || chance(daysAgo) < 0.5)
    .map(weighing)
    .filter(({ start_time }) => start_time < clock.now() / 1000);

function weighing(daysAgo: number) {
  // Each draw for a day has its own offset, so time, weight, source and resistance don't share one
  // seed.
  const start_time = timeOn(daysAgo, 7, 10 + Math.floor(chance(daysAgo + 1) * 30));
  const weight = weightOn(daysAgo);
  const document = { _id: `demo-weight-${start_time}`, category: 'fat_scale_data', start_time, end_time: start_time };
  if (daysAgo !== IN_SOCKS && chance(daysAgo + 3) < 0.3) {
    return { ...document, entries: [{ term_ref: 'lab_tests:Weight', value: String(weight) }] };
  }
  const resistance = daysAgo === IN_SOCKS ? 0 : 500 + Math.round(chance(daysAgo + 4) * 40);
  return {
    ...document,
    result_provider: 'third_party_device:tsec_fat_scale.C8:B:12:34:56:78',
    resistance,
    entries: bodyComposition({ weight, height: 165, age: 32, resistance }),
  };
}
