import { actionBound, makeObservable, observableRef } from 'mobx';

import { anyId, recordOf, text, type Read } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { isTagName, TagNames, type TagName } from './tagNames';

/** What a person can add to a record: a meal, a run, a mood. */
export const readHealthTag = recordOf(
  { id: anyId, name: text },
  {
    category_id: anyId,
    /** A hint for the remark. */
    additional_info: text,
  },
);

export type HealthTagJson = Read<typeof readHealthTag> & { display?: unknown };

const MOST_RECENT = 10;

export class HealthTagTerm {
  readonly id: string;
  readonly name: string;
  readonly categoryId: string;
  readonly additionalInfo: string;
  readonly display: unknown;
  readonly tagImgId: TagName;

  constructor(readonly json: HealthTagJson) {
    this.id = json.id;
    this.name = json.name;
    this.categoryId = json.category_id ?? '';
    this.additionalInfo = json.additional_info || '今天发生了什么?......';
    this.display = json.display;
    this.tagImgId = [this.id, this.categoryId].find(isTagName) ?? TagNames.OTHER;
  }
}

export class HealthTagTerms {
  readonly session: Session;
  /** By id, in the server's order. */
  terms: ReadonlyMap<string, HealthTagTerm>;
  /** The tags chosen last, newest first. */
  recentTermIds: readonly string[] = [];

  constructor({ json = [], session }: { json?: readonly HealthTagJson[]; session: Session }) {
    this.session = session;
    this.terms = new Map(json.map((tag) => [tag.id, new HealthTagTerm(tag)]));
    makeObservable(this, { terms: observableRef, recentTermIds: observableRef, onTermsSelected: actionBound });
  }

  getTerm(id: string) {
    return this.terms.get(id);
  }

  get recentTerms() {
    return this.recentTermIds.flatMap((id) => this.getTerm(id) ?? []);
  }

  onTermsSelected(id: string) {
    this.recentTermIds = [id, ...this.recentTermIds.filter((other) => other !== id)].slice(0, MOST_RECENT);
  }
}
