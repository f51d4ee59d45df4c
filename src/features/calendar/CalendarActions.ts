import { makeObservable, observableRef, runInAction } from 'mobx';

import { sleep } from '../../ground/async';
import { transformFromSirenArray } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { SocketReconnector } from '../../ground/sockets';
import { fetchActionTerm, type ActionTerm } from './ActionTerm';
import { dateOf, isUrinalysis, readDays, today, type CalendarDay } from './calendarDays';

const RELOAD_DELAY_MS = 500;
const TRY_AGAIN_MS = 10_000;

/** The actions of the calendar, day by day: from two weeks before this one to two weeks after it. */
export class CalendarActions {
  days: readonly CalendarDay[] = [];
  /** By id; null until they have arrived. */
  actionTerms: Readonly<Record<string, ActionTerm | undefined>> | null = null;
  private line: SocketReconnector | null = null;
  private reload: ReturnType<typeof setTimeout> | undefined;
  private newestLoad = 0;
  /** Something may have changed that the phone has not heard of. */
  private hasMissed = false;

  constructor(readonly session: Session) {
    makeObservable(this, { days: observableRef, actionTerms: observableRef });
  }

  start() {
    this.line = new SocketReconnector(() => {
      const connection = this.session.connectHealthCenterSocket(`/users/${this.session.uid}/journeys/journey_data_events`);
      connection.on('journey_data', () => this.reloadSoon());
      connection.on('connect', () => this.hasMissed && this.reloadSoon());
      connection.on('close', () => (this.hasMissed = true));
      return connection;
    });
    void this.refresh();
  }

  stop() {
    this.newestLoad++;
    this.line?.shutdown();
    clearTimeout(this.reload);
  }

  async refresh() {
    const load = ++this.newestLoad;
    this.hasMissed = false;
    try {
      await Promise.all([this.loadDays(load), this.actionTerms ?? this.queryActionTerm()]);
    } catch (error) {
      this.hasMissed = true;
      console.error('Failed to update calendar actions', error);
      void sleep(TRY_AGAIN_MS).then(() => (load === this.newestLoad ? this.refresh() : undefined));
    }
  }

  /** The days of that time with a urinalysis, and nothing else in them. */
  async queryActions(start_date: string, end_date: string) {
    const days = await this.fetchDays(start_date, end_date);
    return days.map((day) => ({ ...day, actions: day.actions.filter(isUrinalysis) })).filter(({ actions }) => actions.length);
  }

  /** Changes are often announced one after another. */
  private reloadSoon() {
    clearTimeout(this.reload);
    this.reload = setTimeout(() => void this.refresh(), RELOAD_DELAY_MS);
  }

  private async fetchDays(start_date: string, end_date: string) {
    const answer = await this.session.requestHealthCenterApi(`/users/${this.session.uid}/user_actions`, {
      request: { params: { start_date, end_date } },
      config: { transformer: transformFromSirenArray },
    });
    if (!answer) throw new Error('The server sent no days');
    return readDays(answer);
  }

  private async loadDays(load: number) {
    const sunday = today().startOf('week');
    const days = await this.fetchDays(dateOf(sunday.subtract(2, 'week')), dateOf(sunday.add(3, 'week')));
    if (load === this.newestLoad) runInAction(() => (this.days = days));
  }

  private async queryActionTerm() {
    const terms = await fetchActionTerm();
    runInAction(() => (this.actionTerms = terms));
  }
}
