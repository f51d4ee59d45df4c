import { defineConfig } from 'vitest/config';

export default defineConfig({
  define: { __DEV__: true },
  test: {
    include: ['src/**/*.test.ts', 'simulator/**/*.test.ts'],
    // Each file has a process of its own: the late requests of its stores would be counted by the next file's tests.
    isolate: true,
    unstubGlobals: true,
    silent: 'passed-only',
    setupFiles: ['src/platform/memory/install.ts', 'tests/storeTests.ts'],
    testTimeout: 60_000,
    expect: { poll: { timeout: 15_000 } },
  },
});
