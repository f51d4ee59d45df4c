import { anyId, recordOf, unixTime } from '../../ground/readers';

/** One measured value. */
export interface ResultEntry {
  /** "lab_tests:" and the id of the index. Health advices have other prefixes, or none of it. */
  term_ref?: string;
  value?: string | number | null;
  unit?: string;
  /** Unix seconds, when it differs from the document's time. */
  timestamp?: number;
  panel_ref?: string;
}

/** A health tag, or the remark. */
export type ResultTag =
  /** `term_ref`: "health_tags:" and the tag's id. */
  { type: 'system'; term_ref: string; value: string } | { type: 'custom'; value: string };

/** Measured health data as the server keeps it. Times are Unix seconds, perhaps with a fraction. */
export interface ResultDataDocument {
  _id: string;
  uid?: string;
  category?: string;
  start_time: number;
  end_time?: number;
  updated_time?: number;
  timezone?: string;
  /** The software that made it. */
  agent?: string;
  /** Who measured: "user:" and the uid, or a device. */
  result_provider?: string;
  entries?: ResultEntry[];
  tags?: ResultTag[];
  references?: unknown[];
  title?: string;
  /** Of the body, as a scale has measured it; 0 when it could not. */
  resistance?: unknown;
  /** The reports that belong to it. */
  clinical_notebooks?: { clinical_notebook_id?: string }[];
}

const list = <Member>(value: unknown) => (Array.isArray(value) ? (value as Member[]) : undefined);

/** One that has no id or no time has no place in any list. */
export const readResultDocument = recordOf(
  { _id: anyId, start_time: unixTime },
  { entries: list<ResultEntry>, tags: list<ResultTag> },
);
