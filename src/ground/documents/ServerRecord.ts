import { action, makeObservable, observableRef } from 'mobx';

import type { Session } from '../session';

/** Something of which the server has many: a report, an article. It stays the same object while what it says changes. */
export class ServerRecord<Json extends { _id: string }> {
  readonly id: string;
  readonly session: Session;
  json: Json;

  constructor(json: Json, { session }: { session: Session }) {
    this.id = json._id;
    this.session = session;
    this.json = json;
    makeObservable(this, { json: observableRef, loadFromJson: action });
  }

  /** Takes in another state of the same record. */
  loadFromJson(json: Json) {
    if (json._id !== this.id) throw new Error(`The record ${this.id} cannot take in the record ${json._id}`);
    this.json = json;
  }
}
