import { expect, test } from 'vitest';

import { parseOpenLink } from './parseOpenLink';

test.each([
  ['kyvapp://app', '/', {}],
  ['kyvapp://app/navigation', '/navigation', {}],
  ['kyvapp://app/navigation?route=PlantGame&route=Orders', '/navigation', { route: 'Orders' }],
  ['kyvapp://app/a?text=1+2%2B3&bare&&=none&why=a?b', '/a', { text: '1 2+3', bare: undefined, why: 'a?b' }],
  ['kyvapp://app/a?cut=x=y&whole=x%3Dy', '/a', { cut: 'x', whole: 'x=y' }],
  ['kyvapp://app/a?%E5%90%8D=%E6%9E%97', '/a', { 名: '林' }],
])('%s', (link, path, parameters) => {
  expect(parseOpenLink(link)).toEqual({ scheme: 'kyvapp:', hostname: 'app', path, parameters });
});

test.each([
  '',
  'https://app/navigation?route=PlantGame',
  'KYVAPP://app/navigation?route=PlantGame',
  'kyvapp://App/navigation?route=PlantGame',
  'kyvapp://application/navigation?route=PlantGame',
  'kyvapp://app/navigation?route=PlantGame&other=50%',
])('"%s" is no link', (link) => {
  expect(parseOpenLink(link)).toBeUndefined();
});
