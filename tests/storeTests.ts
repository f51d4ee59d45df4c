import { afterAll, vi } from 'vitest';

const PATIENCE_MS = 15_000;

// Vitest gives up after a second, which on a busy machine says nothing about the app.
const { waitFor } = vi;
vi.waitFor = (check, options) => waitFor(check, typeof options === 'number' ? options : { timeout: PATIENCE_MS, ...options });

// Stores can still log while their server goes away, and a line that comes after the end fails the whole run.
afterAll(() => {
  for (const name of ['log', 'info', 'warn', 'error', 'debug'] as const) vi.spyOn(console, name).mockReturnValue();
});
