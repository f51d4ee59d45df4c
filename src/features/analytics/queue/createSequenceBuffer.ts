/*
 * Makes the queue for a name: one over SQLite alone, or one with a ring in memory before it if
 * memoryBufferSize is above 0. The queues stay registered by name in BUFFERS.
 */
import { EliminationRingBuffer } from './EliminationRingBuffer';
import { SqliteSequenceBuffer } from './SqliteSequenceBuffer';
import { TailReadingBoostSequenceBuffer } from './TailReadingBoostSequenceBuffer';

export type SequenceBuffer<Item> = SqliteSequenceBuffer<Item> | TailReadingBoostSequenceBuffer<Item>;

/** Two queues over one database would give the same numbers. */
export const BUFFERS = new Map<string, SequenceBuffer<never>>();

export function createSequenceBuffer<Item>(name: string, { memoryBufferSize = 0 } = {}): SequenceBuffer<Item> {
  // Checked first, because the constructor below already starts to open the database.
  if (BUFFERS.has(name)) throw new Error(`Buffer already exists for name: ${name}`);
  const persistent = new SqliteSequenceBuffer<Item>(name);
  const buffer =
    memoryBufferSize > 0
      ? new TailReadingBoostSequenceBuffer<Item>(new EliminationRingBuffer(memoryBufferSize), persistent)
      : persistent;
  BUFFERS.set(name, buffer as SequenceBuffer<never>);
  return buffer;
}
