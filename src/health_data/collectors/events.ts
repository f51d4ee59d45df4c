/** What the session's event stream tells of health records. */
export const Events = {
  /** {record}: it was created, changed or tagged anew. */
  RECORD_UPDATED: 'healthRecordUpdated',
  /** {recordId} */
  RECORD_DELETED: 'healthRecordDeleted',
} as const;
