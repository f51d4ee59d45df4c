import { defineConfig } from 'vitest/config';

export default defineConfig({
  // No test here waits for the clock of this machine, so the limit only ends one that hangs.
  test: { include: ['tests/android/*.test.ts'], globalSetup: 'tests/android/script.ts', testTimeout: 600_000 },
});
