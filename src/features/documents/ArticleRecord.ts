import { ServerRecord } from '../../ground/documents/ServerRecord';
import { anyId, recordOf, text, unixTime, type Read } from '../../ground/readers';
import { inMillis } from '../../ground/unixTime';

/** Times in Unix seconds. */
export const articleDocument = recordOf(
  { _id: anyId },
  {
    title: text,
    /** Some kinds begin it with their place in a list. */
    summary: text,
    cover: recordOf({}, { ref: text }),
    category: text,
    created_time: unixTime,
    updated_time: unixTime,
  },
);

export type ArticleDocument = Read<typeof articleDocument>;

/** A short text about health or a device. People read it on its web page. */
export class ArticleRecord extends ServerRecord<ArticleDocument> {
  /** Not a number for an article without a time: a list would take it for the oldest one, and end there. */
  get at() {
    return inMillis(this.json.updated_time);
  }

  get updatedAt() {
    return this.at;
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
