import { expect, test } from 'vitest';

import { alcoholConsumptionText } from './drinks';
import { getProvider } from './getProvider';

test.each([
  ['user:42', '手动'],
  ['uid:42', '手动'],
  ['third_party_device:ic_fat_scale.A1', '体脂秤'],
  ['third_party_device:tsec_fat_scale.C8:B:12', '体脂秤'],
  ['third_party_device:sphygmomanometer.B2', '血压仪'],
  ['third_party_device:lz_bracelet.C3', undefined],
  ['third_party_device', undefined],
  ['device:7', undefined],
  [undefined, undefined],
  [{} as string, undefined],
])('a reading of %o comes from %s', (resultProvider, source) => {
  expect(getProvider({ resultProvider })).toBe(source);
});

test.each([
  ['0.00', undefined],
  ['?', undefined],
  ['4.00', '难得微醺'],
  ['4.01', '小酌成就'],
  ['180.00', '下次'],
  ['180.01', '爆表'],
])('%s grams of alcohol have their message', (grams, part) => {
  expect(alcoholConsumptionText(grams)).toEqual(part && expect.stringContaining(part));
});
