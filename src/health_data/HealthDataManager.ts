import { actionBound, makeObservable, observable, observableRef, runInAction, when } from 'mobx';

import type { PannelModels } from '../app/pannels';
import type { LoadState } from '../ground/Loadable';
import { expected, listOf, recordOf } from '../ground/readers';
import type { Session } from '../ground/session';
import { HealthTagTerms, readHealthTag } from './ontology/HealthTagTerms';
import { readLabTest } from './ontology/LabTestTerm';
import { LabTestTerms } from './ontology/LabTestTerms';
import type { PannelBundle, PannelModel } from './pannels/PannelModel';
import { UnsentReadings } from './UnsentReadings';

const readOntology = recordOf({ lab_tests: listOf(readLabTest), health_tags: listOf(readHealthTag) }, {});

interface Loaded {
  labTestTerms: LabTestTerms;
  healthTagTerms: HealthTagTerms;
  pannelModels: ReadonlyMap<string, PannelModel>;
}

/** The account's health data: the vocabulary, and a running model for each kind. */
export class HealthDataManager {
  readonly session: Session;
  status: 'init' | 'loading' | 'running' | 'stopped' = 'init';
  loadError: { message: string } | null = null;
  /** These three come together, with the status "running". */
  labTestTerms: LabTestTerms | null = null;
  healthTagTerms: HealthTagTerms | null = null;
  pannelModels: ReadonlyMap<string, PannelModel> | null = null;
  readonly unsentReadings = new UnsentReadings(this);
  private readonly pannels: readonly PannelBundle[];
  private readonly asking: Session;
  private isInForeground = false;

  constructor({ session, pannels }: { session: Session; pannels: readonly PannelBundle[] }) {
    this.session = session;
    this.pannels = pannels;
    this.asking = session.awaitedWhile(() => this.status === 'loading');
    makeObservable(this, {
      status: observable,
      loadError: observableRef,
      labTestTerms: observableRef,
      healthTagTerms: observableRef,
      pannelModels: observableRef,
      start: actionBound,
      stop: actionBound,
      foreground: actionBound,
      background: actionBound,
      loadForReady: actionBound,
    });
  }

  /** For those who wait for all of it. */
  get state(): LoadState {
    if (this.status === 'running') return 'loaded';
    return this.loadError ? 'failed' : 'loading';
  }

  start() {
    void this.loadForReady();
  }

  stop() {
    this.isInForeground = false;
    this.unsentReadings.stop();
    this.pannelModels?.forEach((model) => model.stop());
    this.status = 'stopped';
  }

  foreground() {
    this.isInForeground = true;
    this.unsentReadings.start();
    if (this.status === 'running') this.pannelModels?.forEach((model) => model.foreground());
  }

  background() {
    this.isInForeground = false;
    this.unsentReadings.stop();
    if (this.status === 'running') this.pannelModels?.forEach((model) => model.background());
  }

  /** Null before all panels run, and for an id that no panel has. */
  getPannelModel<Id extends keyof PannelModels>(id: Id): PannelModels[Id] | null;
  getPannelModel(id: string): PannelModel | null;
  getPannelModel(id: string) {
    return this.pannelModels?.get(id) ?? null;
  }

  /** Also what people try again with after a failure. */
  async loadForReady() {
    if (this.status !== 'init') return;
    this.status = 'loading';
    this.loadError = null;

    const models = new Map<string, PannelModel>();
    try {
      const terms = await this.loadTerms();
      this.assertLoading();
      for (const { id, PannelModel } of this.pannels) models.set(id, new PannelModel({ session: this.asking, ...terms }));
      await Promise.all([...models.values()].map((model) => model.start()));
      this.assertLoading();
      runInAction(() => this.publish({ ...terms, pannelModels: models }));
    } catch (error) {
      console.warn('The health data did not load', error);
      models.forEach((model) => model.stop());
      runInAction(() => {
        if (this.status !== 'loading') return;
        this.status = 'init';
        this.loadError = { message: '加载失败' };
      });
    }
  }

  /** Completes once all panels run, or cannot be had for now. What did not load before is asked for once more. */
  async settled() {
    this.start();
    await when(() => this.state !== 'loading');
  }

  private async loadTerms() {
    const answer = await this.asking.requestHealthCenterApi('/health_data_ontologies');
    const ontology = expected(readOntology(answer), 'vocabulary');
    return {
      labTestTerms: new LabTestTerms(ontology.lab_tests),
      healthTagTerms: new HealthTagTerms({ json: ontology.health_tags, session: this.session }),
    };
  }

  /** The account can exit while something loads. Then nothing more may start. */
  private assertLoading() {
    if (this.status !== 'loading') throw new Error('The account has left');
  }

  private publish(loaded: Loaded) {
    if (this.isInForeground) loaded.pannelModels.forEach((model) => model.foreground());
    Object.assign(this, loaded);
    this.status = 'running';
  }
}
