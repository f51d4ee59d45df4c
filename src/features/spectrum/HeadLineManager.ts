import { compareStructural, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { AsyncLock } from '../../ground/async';
import { clock } from '../../ground/clock';
import { Loadable } from '../../ground/Loadable';
import { anyId, listOf } from '../../ground/readers';
import { forList, unlessRefused, type RequestOptions } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { HealthAttentionDataManager } from './HealthAttentionDataManager';
import { countSpectrum, readSpectrum, type SpectrumData } from './spectrumData';

const FULL_QUERY_MS = 3_600_000;

const readFollowed = listOf(anyId);

export interface SpectrumQuery {
  /** Latitude and longitude, joined by a comma. Without it, the last place counts. */
  cityLocation?: string | null;
  attentionOnly?: boolean;
  forceAll?: boolean;
  weatherOnly?: boolean;
}

/** The life spectrum: the person's indices, risks and surroundings as the server grades them, and which they follow. */
export class HeadLineManager {
  state: 'init' | 'loading' | 'running' | 'failed' = 'init';
  /** Each answer replaces the categories that it holds. */
  spectrumData: SpectrumData = {};
  /** When the last full query that succeeded began. */
  lastTimeStamp: number | null = null;

  readonly allParams = 'facts,risks,weather';
  readonly noWeatherParams = 'facts,risks';
  readonly attentionParams = 'facts,risks';
  readonly weatherParams = 'weather';

  private readonly asking: Session;
  private readonly followed: Loadable<readonly string[]>;
  /** Each answer holds the whole list, so changes go one after the other. */
  private readonly changing = new AsyncLock();
  /** Answers about no place lack the weather. */
  private place?: string | null;
  private queries = 0;
  /** By category: the newest query that has told of it. */
  private readonly answered = new Map<string, number>();

  constructor(
    readonly session: Session,
    readonly attentionManager: HealthAttentionDataManager,
  ) {
    this.asking = session.awaitedWhile(() => this.state === 'loading');
    this.followed = new Loadable(() => this.askAttentions(), session);
    makeObservable(this, {
      state: observable,
      spectrumData: observableRef,
      lastTimeStamp: observable,
      spectrumDataStatistic: computed,
    });
  }

  /** The ids of what the person follows, in the server's order. */
  get attentions() {
    return this.followed.value ?? [];
  }

  get spectrumDataStatistic() {
    return countSpectrum(this.spectrumData);
  }

  getModel() {
    return this.spectrumData;
  }

  /** Also what people try again with after a failure. */
  start = async () => {
    runInAction(() => (this.state = 'loading'));
    await this.getAttentionFacts();
    await this.queryData();
    runInAction(() => {
      if (this.state !== 'failed') this.state = 'running';
    });
  };

  /** Whoever asks first after an hour gets everything. Completes with all that is known, or with nothing after a failure. */
  async queryData(query: SpectrumQuery = {}) {
    const now = clock.now();
    const category = this.categoryFor(query, now);
    const order = ++this.queries;
    this.place = query.cityLocation ?? this.place;
    try {
      const answer = await this.ask('/spectrum/data', { request: { params: { city_location: this.place, category } } });
      const data = readSpectrum(answer);
      runInAction(() => {
        if (data) this.take(data, order);
        if (data && category === this.allParams) this.lastTimeStamp = now;
      });
      return this.spectrumData;
    } catch (error) {
      const isOutdated = [...this.answered.values()].some((later) => later > order);
      if (!isOutdated) this.fail('Failed to fetch finished spectrumData', error);
      return undefined;
    }
  }

  /** Takes in what the person follows. */
  async getAttentionFacts() {
    try {
      await this.followed.loadOrFail();
    } catch (error) {
      this.fail('Failed to fetch attention facts', error);
    }
  }

  addAttentionFacts(id: string) {
    return this.changeAttention('POST', id, 'add');
  }

  removeAttentionFacts(id: string) {
    return this.changeAttention('DELETE', id, 'remove');
  }

  /** Whether the gene-testing partner still knows the person, as `access_token_vaild`. */
  getValidateGenviaLogin() {
    return this.askPartner('getValidateGenviaLogin', 'access_token_vaild');
  }

  putValidateGenviaLogin(code: string) {
    return this.askPartner('putValidateGenviaLogin', 'access_token', { method: 'PUT', params: { code } });
  }

  getReports() {
    return this.askPartner('getReports', 'reports');
  }

  getProvisionalToken(profileId: string) {
    return this.askPartner('getProvisionalToken', `reports/${encodeURIComponent(profileId)}/provisional_code`);
  }

  private categoryFor({ attentionOnly, forceAll, weatherOnly }: SpectrumQuery, now: number) {
    // An answer can have set the clock back meanwhile.
    const isDue = this.lastTimeStamp === null || Math.abs(now - this.lastTimeStamp) > FULL_QUERY_MS;
    if (forceAll || isDue) return this.allParams;
    if (attentionOnly) return this.attentionParams;
    return weatherOnly ? this.weatherParams : this.noWeatherParams;
  }

  /** Answers can overtake each other. What has not changed stays the same object, or its ring would be drawn anew. */
  private take(data: SpectrumData, query: number) {
    const changed = Object.entries(data).filter(([category, items]) => {
      if (query < (this.answered.get(category) ?? 0)) return false;
      this.answered.set(category, query);
      return !compareStructural(items, this.spectrumData[category]);
    });
    this.spectrumData = { ...this.spectrumData, ...Object.fromEntries(changed) };
  }

  private async changeAttention(method: 'POST' | 'DELETE', id: string, name: string) {
    try {
      const options = { ...forList(), request: { method } };
      const path = `/spectrum/attentions/${encodeURIComponent(id)}`;
      // The answer may get lost, or hold no list, as when nothing was left to remove.
      const change = async () => readFollowed(await this.ask(path, options).catch(unlessRefused)) ?? this.askAttentions();
      this.followed.hold(await this.changing.executeWithLock(change));
      await this.attentionManager.load();
    } catch (error) {
      console.error(`Failed to fetch finished ${name} attention facts`, error);
    }
  }

  private async askAttentions() {
    const answer = await this.ask('/spectrum/attentions', forList());
    return readFollowed(answer) ?? this.attentions;
  }

  private async askPartner(name: string, path: string, request?: RequestOptions['request']) {
    try {
      return await this.ask(`/genvia/${path}`, { request });
    } catch (error) {
      console.error(`Failed to fetch finished ${name}`, error);
      return undefined;
    }
  }

  private fail(message: string, error: unknown) {
    console.error(message, error);
    runInAction(() => (this.state = 'failed'));
  }

  private ask(path: string, options: RequestOptions) {
    return this.asking.requestHealthCenterApi(`/users/${this.session.uid}${path}`, options);
  }
}
