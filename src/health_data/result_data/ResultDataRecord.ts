import { action, computed, makeObservable, observable, observableRef } from 'mobx';

import { dateOf } from '../../ground/dates';
import { listOf, recordOf, text, unixTime } from '../../ground/readers';
import type { Session } from '../../ground/session';
import { inMillis } from '../../ground/unixTime';
import { Events } from '../collectors/events';
import type { HealthTagTerm, HealthTagTerms } from '../ontology/HealthTagTerms';
import type { LabTestFact } from '../ontology/LabTestFact';
import type { LabTestTerms } from '../ontology/LabTestTerms';
import type { ResultDataDocument, ResultEntry, ResultTag } from './ResultDataDocument';
import { ResultDataWriter } from './ResultDataWriter';

export interface ResultDataContext {
  session: Session;
  labTestTerms: LabTestTerms;
  healthTagTerms: HealthTagTerms;
}

interface Notify {
  /** Whether open screens are told. True unless given. */
  notify?: boolean;
}

const LAB_TESTS = 'lab_tests:';

// Documents come from many programs, and a damaged member must cost no other.
const readEntries = listOf(recordOf({}, { term_ref: text, unit: text, timestamp: unixTime }));
const readTags = listOf(recordOf({ type: text }, { term_ref: text, value: text }));

/** Those that are on their way, by record: each screen can have an object of its own for it. */
const newestTags = new Map<string, ResultTag[]>();

/** One document of measured health data, with its values and tags in the app's words. */
export class ResultDataRecord {
  readonly id: string;
  readonly session: Session;
  readonly labTestTerms: LabTestTerms;
  readonly healthTagTerms: HealthTagTerms;
  at = 0;
  updatedAt = 0;
  json!: ResultDataDocument;

  constructor(json: ResultDataDocument, { session, labTestTerms, healthTagTerms }: ResultDataContext) {
    this.id = json._id;
    this.session = session;
    this.labTestTerms = labTestTerms;
    this.healthTagTerms = healthTagTerms;
    this.loadFromJson(json);
    makeObservable(this, {
      at: observable,
      updatedAt: observable,
      json: observableRef,
      date: computed,
      dates: computed,
      loadFromJson: action,
    });
  }

  loadFromJson(json: ResultDataDocument) {
    if (json._id !== this.id) throw new Error(`ResultDataRecord for id '${this.id} cannot load json with id ${json._id}'`);
    this.at = inMillis(json.start_time);
    this.updatedAt = inMillis(json.updated_time ?? 0);
    this.json = json;
  }

  get date() {
    return dateOf(this.at);
  }

  /** The day of the record, and those of values that were measured at a time of their own. */
  get dates(): ReadonlySet<string> {
    return new Set([this.date, ...this.entries.flatMap(({ timestamp }) => (timestamp ? dateOf(timestamp * 1000) : []))]);
  }

  get category() {
    return this.json.category;
  }

  get resultProvider() {
    return this.json.result_provider;
  }

  get entries(): ResultEntry[] {
    return readEntries(this.json.entries) ?? [];
  }

  get labTestFacts(): LabTestFact[] {
    return this.entries.flatMap((entry) => {
      const { term_ref = '', value, unit, timestamp } = entry;
      if (!term_ref.startsWith(LAB_TESTS) || (value as unknown) instanceof Object) return [];
      const at = timestamp ? timestamp * 1000 : this.at;
      return this.labTestTerms.createFact(term_ref.slice(LAB_TESTS.length), value, at, unit, entry) ?? [];
    });
  }

  /** For whoever says that all is normal: what was not measured is not. */
  get measuredFacts() {
    return this.labTestFacts.filter(({ valueText }) => valueText);
  }

  get healthTags(): HealthTagTerm[] {
    const ids = this.tags.map(({ type, term_ref = '' }) => (type === 'system' ? term_ref.slice(term_ref.indexOf(':') + 1) : ''));
    return ids.flatMap((id) => this.healthTagTerms.getTerm(id) ?? []);
  }

  /** The person's remark. */
  get healthComment() {
    const value = this.tags.map(({ type, value = '' }) => (type === 'custom' ? value : '')).join('');
    return value ? { id: 'comment', value } : null;
  }

  async reload() {
    const { json } = this;
    const found = await this.writer.find(this.id);
    if (this.json === json) this.loadFromJson(found); // else it is from before a change
  }

  async updateTags(tags: ResultTag[], { notify = true }: Notify = {}) {
    newestTags.set(this.id, tags);
    try {
      await this.reload();
      if (newestTags.get(this.id) !== tags) return; // people have chosen others since
      await this.writer.updateTags(this.id, tags, this.json.updated_time);
    } finally {
      if (newestTags.get(this.id) === tags) newestTags.delete(this.id);
    }
    this.loadFromJson({ ...this.json, tags });
    if (notify) this.announceUpdate();
  }

  /** Replaces the whole document. */
  async update(json: ResultDataDocument, { notify = true }: Notify = {}) {
    this.loadFromJson(await this.writer.update(this.id, json));
    if (notify) this.announceUpdate();
  }

  /** Changes some fields, and keeps all others. */
  async correct(changes: Partial<ResultDataDocument>) {
    if (changes.tags) newestTags.delete(this.id); // those are older
    // One that was just created on this phone may not know yet what the server has added.
    if (!this.json.updated_time) await this.reload();
    await this.update({ ...this.json, ...changes, tags: changes.tags ?? newestTags.get(this.id) ?? this.json.tags });
  }

  async delete({ notify = true }: Notify = {}) {
    await this.writer.delete(this.id);
    if (notify) this.session.eventStream?.emit(Events.RECORD_DELETED, { recordId: this.id });
  }

  private announceUpdate() {
    this.session.eventStream?.emit(Events.RECORD_UPDATED, { record: this });
  }

  private get tags() {
    return readTags(this.json.tags) ?? [];
  }

  private get writer() {
    return new ResultDataWriter(this.session, this.category ?? '');
  }
}
