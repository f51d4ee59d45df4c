import { action, makeObservable, observable, observableRef } from 'mobx';

import { number, recordOf, text, type Read } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { inMillis } from '../../ground/unixTime';

/** Times in Unix seconds. */
export const articleDocument = recordOf(
  { _id: text },
  {
    title: text,
    /** Some kinds begin it with their place in a list. */
    summary: text,
    cover: recordOf({}, { ref: text }),
    category: text,
    created_time: number,
    updated_time: number,
  },
);

export type ArticleDocument = Read<typeof articleDocument>;

/** A short text about health or a device. People read it on its web page. */
export class ArticleRecord {
  readonly id: string;
  readonly session: Session;
  at = 0;
  updatedAt = 0;
  json!: ArticleDocument;

  constructor(json: ArticleDocument, { session }: { session: Session }) {
    this.id = json._id;
    this.session = session;
    this.loadFromJson(json);
    makeObservable(this, { at: observable, updatedAt: observable, json: observableRef, loadFromJson: action });
  }

  loadFromJson(json: ArticleDocument) {
    if (json._id !== this.id) throw new Error(`The article ${json._id} does not belong to ${this.id}`);
    this.at = this.updatedAt = inMillis(json.updated_time ?? 0);
    this.json = json;
  }

  get createdTime() {
    return inMillis(this.json.created_time ?? 0);
  }

  get title() {
    return this.json.title;
  }

  get summary() {
    return this.json.summary;
  }

  get cover() {
    return this.json.cover;
  }

  get category() {
    return this.json.category;
  }
}
