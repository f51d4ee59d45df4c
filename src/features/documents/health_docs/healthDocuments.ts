import { anyId, recordOf, text, unixTime, type Read } from '../../../ground/readers';

/** A document as lists show it. */
export const readSummary = recordOf(
  { id: anyId },
  {
    /** "clinical_notebook", "result_data" or "urinalysis". */
    type: text,
    category: text,
    /** Its title. */
    content: text,
    /** Unix seconds. */
    updated_time: unixTime,
  },
);

export type HealthDocument = Read<typeof readSummary>;

/** What a document says, with what the phone finds it by. */
export const readStoredDetail = recordOf({ id: anyId, type: text }, { updated_time: unixTime });

export type StoredDetail = Read<typeof readStoredDetail>;

export interface DocFilter {
  /** Their names, joined by ",". */
  categories?: string | null;
  /** Unix seconds. The first still counts, the last does not. */
  start?: number | null;
  end?: number | null;
}

export const titleOf = (title?: unknown) => text(title) || '未命名文档';
