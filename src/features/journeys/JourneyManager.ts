import { makeObservable, observable, runInAction } from 'mobx';

import { clock } from '../../ground/clock';
import { Loadable } from '../../ground/Loadable';
import { anyId, expected, listOf, number, recordOf, text, type Read, type Reader } from '../../ground/readers';
import { forList, transformFromSirenFields, type RequestOptions } from '../../ground/requests';
import type { Session } from '../../ground/session';
import type { Feedbacks } from '../calendar/Feedbacks';
import { feedbackOf, type JourneyChange, type JourneyCommand } from './journeyCommands';
import { JourneyModel } from './JourneyModel';
import { readJourneyPlans, type JourneyPlans } from './journeyPlans';
import { JOURNEY_TYPE } from './journeyTypes';

/** News often come one after another. */
const REFRESH_DELAY_MS = 500;
/** By then the news of a command should have come. They can also get lost. */
const NEWS_MS = 5000;
const RESEARCH_JOURNEY = 'researchOnHeartFailure';

const readJourney = recordOf(
  { id: anyId },
  {
    title: text,
    subtitle: text,
    /** In days; 0 is without limit. */
    period: number,
    /** The questionnaire to answer before joining. */
    qnr_id: anyId,
  },
);

const readJoinedJourney = recordOf(
  { id: anyId },
  {
    /** "running", "finished", or "out" once the person has left it. */
    state: text,
    /** "YYYY-MM-DD", from midnight on where the phone is. */
    startDate: text,
  },
);

const readReport = recordOf({}, { entries: listOf(recordOf({}, { section: text, type: text })) });

type JourneyReport = Read<typeof readReport>;
export type Journey = Read<typeof readJourney>;
export type JoinedJourney = Read<typeof readJoinedJourney>;

/** Others stay away from all lists. */
const hasLook = ({ id }: { id: string }) => Boolean(JOURNEY_TYPE[id]);

/** The programmes of daily actions that people can join, and those that they are on. */
export class JourneyManager {
  /** How the last refresh ended. */
  state: 'init' | 'running' | 'failed' = 'init';
  /** How the newest command goes. It is "loading" until the server tells that it has done something. */
  actionState: 'init' | 'loading' | 'running' | 'failed' = 'init';
  private readonly catalogue: Loadable<Journey[]>;
  private readonly joined: Loadable<JoinedJourney[]>;
  /** What the home of the journeys shows, with the day on which it was asked for. From then on it is kept up to date. */
  private readonly plans: Loadable<{ date: string; plans: JourneyPlans }>;
  private readonly reports: Loadable<{ date: string; reports: JourneyReport[] }>;
  private readonly models = new Map<string, JourneyModel>();
  private unfollow = () => {};
  private timer: ReturnType<typeof setTimeout> | undefined;
  private lastResort: ReturnType<typeof setTimeout> | undefined;

  constructor(
    readonly session: Session,
    readonly feedBack: Feedbacks,
  ) {
    this.catalogue = new Loadable(() => this.query('/journeys', readJourney, { version: 'v2' }), session);
    this.joined = new Loadable(() => this.query(`/users/${session.uid}/journeys`, readJoinedJourney), session);
    this.plans = new Loadable(async () => ({ date: clock.today, plans: await this.queryAllPlans() }), session);
    this.reports = new Loadable(async () => ({ date: clock.today, reports: await this.queryAllReports() }), session);
    makeObservable(this, { state: observable, actionState: observable });
    void this.refresh();
  }

  /** How the loading goes of all that can be joined. Who offers it must know what the person is on. */
  get catalogueState() {
    return this.joined.value ? this.catalogue.state : this.joined.state;
  }

  /** All that can be joined. */
  get journeyList(): readonly Journey[] {
    return this.catalogue.value?.filter(hasLook) ?? [];
  }

  /** Those that the person is on or has finished. */
  get joinedJourneyList(): readonly JoinedJourney[] {
    return this.joined.value?.filter((journey) => journey.state !== 'out' && hasLook(journey)) ?? [];
  }

  /** What is to do on each day, for all journeys. */
  get journeyPlans(): JourneyPlans {
    return this.plans.value?.plans ?? {};
  }

  /** How the person gets on with each journey. Those of yesterday would tell of the wrong day. */
  get journeyReports(): readonly JourneyReport[] {
    const { value } = this.reports;
    return value?.date === clock.today ? value.reports : [];
  }

  /** How the loading of the plans goes. Those of yesterday take today for a day that is still to come. */
  get overviewState() {
    const { value, progress } = this.plans;
    return value?.date === clock.today ? 'loaded' : progress;
  }

  /** People can do their actions without the reports, so nobody waits for those. */
  loadOverview() {
    void this.reports.load();
    return this.plans.load();
  }

  get selectJourneyList() {
    return this.journeyList.filter(({ id }) => !this.joinedJourneyList.some((joined) => joined.id === id));
  }

  get joiningJourneyList() {
    return this.joinedJourneyList.filter(({ state }) => state === 'running');
  }

  get finishedJourneyList() {
    return this.joinedJourneyList.filter(({ state }) => state === 'finished');
  }

  /** The one that goes with the research on heart failure, once it is known whether the person is on it. */
  get researchJourney() {
    return this.joined.value ? this.journeyList.find(({ id }) => id === RESEARCH_JOURNEY) : undefined;
  }

  get isInResearch() {
    return this.isOn(RESEARCH_JOURNEY);
  }

  /** Also one that stays away from the lists. */
  isOn(journeyId: string) {
    return this.joined.value?.some(({ id, state }) => id === journeyId && state === 'running') ?? false;
  }

  start() {
    this.unfollow = this.feedBack.follow({
      onNews: () => this.refreshSoon(),
      onLine: (hasMissedNews) => (hasMissedNews || this.state === 'failed') && this.refreshSoon(),
    });
  }

  stop() {
    this.unfollow();
    clearTimeout(this.timer);
    clearTimeout(this.lastResort);
  }

  async refresh() {
    // Whoever tries again sees that it goes on.
    if (this.state === 'failed') runInAction(() => (this.state = 'init'));
    const overview = this.plans.progress !== 'init' && this.loadOverview();
    const state = await Promise.all([this.catalogue.loadOrFail(), this.joined.loadOrFail(), overview]).then(
      () => 'running' as const,
      (error: unknown) => {
        console.error('Failed to fetch journey data', error);
        // The failure of an older refresh says nothing about a newer one.
        const hasFailed = [this.catalogue, this.joined].some(({ progress }) => progress === 'failed');
        return hasFailed ? ('failed' as const) : this.state;
      },
    );
    runInAction(() => Object.assign(this, { state, actionState: 'running' }));
  }

  private async queryAllPlans() {
    const config = { transformer: transformFromSirenFields };
    return expected(readJourneyPlans(await this.ask(`/users/${this.session.uid}/journeys_plan`, { config })), 'plans');
  }

  private async queryAllReports() {
    const answer = await this.ask(`/users/${this.session.uid}/journeys_reports`, forList({ report_type: 'stateContext' }));
    return expected(listOf(readReport)(answer), 'reports');
  }

  /** For joining and leaving: completes once the lists show it, and else fails. */
  async carryOut(command: JourneyChange) {
    if (command.cmd === 'join_journey') {
      // A second time, all would begin anew: the days, and what was done today. An old list, or none, says nothing of that.
      await this.joined.loadOrFail();
      if (this.isOn(command.journeyId)) return;
    }
    const { target, content } = feedbackOf(command, this.session.uid);
    await this.feedBack.carryOut(target, content, { hasWorked: () => this.listsShow(command) });
    await this.refresh();
  }

  /** Whether the journeys are as a command wants them; nothing when one is over, which need not leave the list. */
  private async listsShow({ cmd, journeyId }: JourneyChange) {
    await this.joined.loadOrFail();
    if (cmd === 'join_journey') return this.isOn(journeyId);
    const left = this.joined.value?.find(({ id, state }) => id === journeyId && state !== 'out');
    return left?.state === 'finished' ? undefined : !left;
  }

  /** For reports, which hold nobody up. Never fails: it says whether the server has the command. */
  async journeyAction(command: JourneyCommand) {
    runInAction(() => (this.actionState = 'loading'));
    try {
      await this.sendFeedback(command);
      clearTimeout(this.lastResort);
      this.lastResort = setTimeout(() => this.actionState === 'loading' && this.refreshSoon(), NEWS_MS);
      return true;
    } catch (error) {
      console.error(`${command.cmd} failed`, error);
      runInAction(() => (this.actionState = 'failed'));
      return false;
    }
  }

  /** Completes with the id of the command, which the server carries out in its own time. */
  sendFeedback(command: JourneyCommand) {
    const { target, content } = feedbackOf(command, this.session.uid);
    return this.feedBack.sendFeedback(target, content);
  }

  /** Also of a journey that stands in no list. */
  getModel(id: string) {
    const model = this.models.get(id) ?? new JourneyModel(this.session, id, this);
    this.models.set(id, model);
    return model;
  }

  private refreshSoon() {
    clearTimeout(this.timer);
    this.timer = setTimeout(() => {
      void this.refresh();
      for (const model of this.models.values()) void model.refreshPlan();
    }, REFRESH_DELAY_MS);
  }

  private async query<Entry>(path: string, reader: Reader<Entry>, params = {}) {
    const answer = await this.ask(path, forList({ app_id: 'kyv_app', ...params }));
    return expected(listOf(reader)(answer), 'journeys');
  }

  private ask(path: string, options?: RequestOptions) {
    return this.session.requestHealthCenterApi(path, options);
  }
}
