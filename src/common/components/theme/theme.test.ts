import { expect, test, vi } from 'vitest';

import { colorsDefault } from './colors';
import { fontsBig, fontsNormal, type FontStyleName } from './fonts';
import { resolveColor } from './resolveColor';

test('big text enlarges the V2 styles, keeps their weight, and leaves the others alone', () => {
  for (const name of Object.keys(fontsNormal) as FontStyleName[]) {
    const normal = fontsNormal[name];
    const big = fontsBig[name];
    if (!name.endsWith('V2')) {
      expect(big, name).toEqual(normal);
      continue;
    }
    expect(big.fontSize, name).toBeGreaterThan(normal.fontSize);
    expect(big.lineHeight, name).toBeGreaterThan(big.fontSize);
    expect(big.fontWeight, name).toBe(normal.fontWeight);
  }
});

test.each([
  { color: 'red', shown: colorsDefault.red },
  { color: '#000', shown: '#000' },
  { color: 'rgba(0,0,0,0.5)', shown: 'rgba(0,0,0,0.5)' },
  { color: '', shown: colorsDefault.gray },
  { color: undefined, shown: colorsDefault.gray },
  { color: 'grey', shown: colorsDefault.gray, warning: 'Invalid color name: grey' },
  { color: 'rgb(0,0,0)', shown: colorsDefault.gray, warning: 'Invalid color name: rgb(0,0,0)' },
])('the colour "$color" is drawn as $shown', ({ color, shown, warning }) => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  expect(resolveColor({ colors: colorsDefault }, color)).toBe(shown);
  expect(warn.mock.calls).toEqual(warning ? [[warning]] : []);
  warn.mockRestore();
});
