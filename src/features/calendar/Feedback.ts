import { makeObservable, observableRef, runInAction } from 'mobx';

import { anyId, recordOf, text, unixTime, type Read } from '../../ground/readers';
import { inMillis } from '../../ground/unixTime';

/** What the server is to do. */
export interface FeedbackCommand {
  cmd: string;
  settings?: object;
  /** Of the questionnaire whose answers a plan is made from. */
  qnr_id?: string;
}

export const readFeedback = recordOf(
  { id: anyId },
  {
    /** Whom the command is for, such as "action:" and the person's uid. */
    target: text,
    content: recordOf({ cmd: text }, {}),
    /** "pending", and "closed" once it is carried out. */
    status: text,
    /** Times in Unix seconds. */
    created_time: unixTime,
    updated_time: unixTime,
  },
);

type FeedbackJson = Read<typeof readFeedback>;

interface FeedbackParts {
  queryJson: (id: string) => Promise<FeedbackJson>;
}

/** A command as the server keeps it. */
export class Feedback {
  constructor(
    public json: FeedbackJson,
    private readonly parts: FeedbackParts,
  ) {
    makeObservable(this, { json: observableRef });
  }

  get id() {
    return this.json.id;
  }

  get targe() {
    return this.json.target;
  }

  get content() {
    return this.json.content;
  }

  get status() {
    return this.json.status;
  }

  get createdTime() {
    return inMillis(this.json.created_time);
  }

  get updatedTime() {
    return inMillis(this.json.updated_time);
  }

  async refresh() {
    const json = await this.parts.queryJson(this.id);
    runInAction(() => (this.json = json));
  }
}
