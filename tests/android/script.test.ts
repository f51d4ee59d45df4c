import { buildHermesBundleAsync } from '@expo/metro-config/build/serializer/exportHermes';
import { expect, test } from 'vitest';

import { androidScript } from './script';

test("the compiler of a phone's script engine takes the script", async () => {
  const script = { projectRoot: process.cwd(), filename: 'index.js', code: androidScript(), map: null };
  const { hbc } = await buildHermesBundleAsync(script);
  expect(hbc.length).toBeGreaterThan(0);
});
