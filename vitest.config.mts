import { defineConfig } from 'vitest/config';

export default defineConfig({
  define: { __DEV__: true },
  test: {
    include: ['src/**/*.test.ts', 'simulator/**/*.test.ts'],
    // To load all modules anew for each file would take longer than the tests.
    isolate: false,
    unstubGlobals: true,
    silent: 'passed-only',
    setupFiles: ['src/platform/memory/install.ts', 'tests/storeTests.ts'],
    testTimeout: 60_000,
    expect: { poll: { timeout: 15_000 } },
  },
});
