import { anyId, listOf, recordOf, text, textOrNumber, unixTime, type Read, type Reader } from '../../../ground/readers';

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

const notebookEntry = recordOf(
  {},
  {
    content: text,
    type: text,
    attention: text,
    extra: listOf(recordOf({}, { key: textOrNumber, value: textOrNumber })),
    /** The document that it leads to. */
    doc_id: anyId,
    doc_type: text,
  },
);

export type NotebookEntry = Read<typeof notebookEntry>;

export const readNotebook = recordOf(
  {},
  { sections: listOf(recordOf({}, { title: text, entries: listOf(notebookEntry) })), entries: listOf(notebookEntry) },
);

const resultFile = recordOf(
  {},
  {
    /** "image" or "pdf". */
    type: text,
    /** Its name in the storage. */
    oss_name: text,
    /** The name that it was uploaded with. */
    orig_name: text,
  },
);

export type ResultFile = Read<typeof resultFile>;

export const readResult = recordOf(
  {},
  {
    created_time: unixTime,
    entries: listOf(recordOf({}, { term_ref: text, value: textOrNumber, unit: text })),
    references: listOf(resultFile),
    execution: recordOf({}, { indication: text, comments: text }),
  },
);

/** A bound that is missing keeps its place: the range is open there. */
const bound: Reader<string | number> = (value) => textOrNumber(value) ?? '';

export const readUrinalysis = recordOf(
  {},
  { facts: listOf(recordOf({}, { name: text, value: textOrNumber, unit: text, scale: text, normal_range: listOf(bound) })) },
);
