/*
 * Reads message documents from the server and wraps them in observable records. A document must
 * pass the reader, with an id and a creation time, before a record is built from it. Later
 * versions of the same message go into the existing record through loadFromJson.
 */
import { action, computed, makeObservable, observable, observableRef } from 'mobx';

import { assert } from '../../../ground/async';
import { anyId, recordOf, text, type Read, type Reader } from '../../../ground/readers';
import type { DataRecord } from '../../../health_data/collectors/DataAdapter';

/**
 * Takes numbers and numeric strings and cuts off fractions: '1700000000.9' gives 1700000000. What
 * does not begin with a number gives undefined, which counts as missing.
 */
const wholeSeconds: Reader<number> = (value) => {
  const seconds = parseInt(String(value), 10);
  return Number.isNaN(seconds) ? undefined : seconds;
};

/** Without a time it would have no place among the others. */
export const readMessage = recordOf(
  { _id: anyId, created_time: wholeSeconds },
  {
    updated_time: wholeSeconds,
    title: text,
    type: text,
    content: recordOf({}, { title: text, message: text, url: text, cover: recordOf({}, { url: text }) }),
  },
);

export type MessageDocument = Read<typeof readMessage>;

/** A message of the service or of a toilet. Its times are in seconds, unlike those of all other records. */
export class MessageRecord implements DataRecord {
  readonly id: string;
  at = 0;
  updatedAt = 0;
  json: MessageDocument;

  constructor(json: MessageDocument) {
    this.id = json._id;
    this.json = json;
    // The document is observed by reference: replacing it updates the computed values, changing
    // something inside it does not.
    makeObservable(this, {
      at: observable,
      updatedAt: observable,
      json: observableRef,
      createdTime: computed,
      title: computed,
      loadFromJson: action,
    });
    this.loadFromJson(json);
  }

  get createdTime() {
    return this.json.created_time;
  }

  get title() {
    return this.json.title;
  }

  /**
   * The id is checked before anything is written, so a wrong document leaves the record as it was.
   * A message without an update time counts as updated when it was created.
   */
  loadFromJson(json: MessageDocument) {
    assert(json._id === this.id, 'This is another message');
    this.at = json.created_time;
    this.updatedAt = json.updated_time ?? json.created_time;
    this.json = json;
  }
}
