import dayjs, { type ManipulateType } from 'dayjs';
import { makeObservable, observableRef, reaction, runInAction, when } from 'mobx';

import { sleep } from '../../ground/async';
import { clock } from '../../ground/clock';
import { dateOf } from '../../ground/dates';
import { day, expected, listOf, recordOf } from '../../ground/readers';
import { CONFIG, forList, type RequestOptions } from '../../ground/requests';
import type { Session } from '../../ground/session';
import { tableOf } from '../../ground/tableOf';
import { articleDocument, ArticleRecord, type ArticleDocument } from '../documents/ArticleRecord';
import { ActionChanges } from './ActionChanges';
import { fetchActionTerm, type ActionTerm } from './ActionTerm';
import { isDone, isUrinalysis, readAction, readDays, type UserAction } from './calendarDays';
import { DaysWindow } from './DaysWindow';
import type { FeedbackCommand } from './Feedback';
import type { Feedbacks, Wait } from './Feedbacks';

const TRY_AGAIN_MS = 10_000;

/** The operations of the calendar, by the names that the server has for them. */
export const actionCommands = tableOf({
  update_action_progress: 'updateActionProgress',
  create_and_update_actions: 'createAndUpdateAction',
  create_action: 'createAction',
  update_action: 'updateAcition',
  remove_action: 'removeAction',
} as const);

/** What a command can say of a kind of action. */
interface ActionSettings {
  date?: string;
  start_date?: string;
  target?: number;
  progress?: number;
}

interface CommandParameters {
  progress?: number;
  create_params?: object;
}

/** From the first to the last day on which a planned test can be made. */
const readPlans = listOf(recordOf({ adjustable_date: listOf(day) }, {}));

/** What the person does day by day, and every change of that. */
export class CalendarActions {
  /** By id; null until they have arrived. */
  actionTerms: Readonly<Record<string, ActionTerm | undefined>> | null = null;
  private readonly window: DaysWindow;
  private readonly changes: ActionChanges;
  private followed: (() => void)[] = [];
  private isStopped = false;

  constructor(
    readonly session: Session,
    readonly feedBack: Feedbacks,
  ) {
    this.window = new DaysWindow((first, last) => this._queryActions(first, last), session);
    this.changes = new ActionChanges(() => this.window.reload());
    makeObservable(this, { actionTerms: observableRef });
  }

  get days() {
    return this.window.days;
  }

  /** How the loading of the days goes for which people have looked last. */
  get growth() {
    return this.window.growth;
  }

  start() {
    this.ensureData(clock.today);
    this.followed = [
      this.feedBack.follow({
        onNews: () => this.changes.reloadSoon(),
        onLine: (hasMissedNews) => hasMissedNews && this.changes.reloadSoon(),
      }),
      // Each midnight, what is left to do becomes what was missed.
      reaction(
        () => clock.today,
        (today) => {
          this.ensureData(today);
          this.changes.reloadSoon();
        },
      ),
      // Nobody has to press the button to try again.
      reaction(
        () => this.growth.progress === 'failed',
        (hasFailed) => hasFailed && this.changes.reloadSoon(TRY_AGAIN_MS),
      ),
    ];
    void this.queryActionTerm();
  }

  stop() {
    this.isStopped = true;
    this.followed.forEach((unfollow) => unfollow());
    this.changes.stop();
  }

  /** Whoever shows a day calls this: it loads that week, the two before and the two after. */
  ensureData(date: string, unit: ManipulateType = 'week') {
    const start = dayjs(date).startOf(unit);
    this.ensureRange(dateOf(start.subtract(2, unit)), dateOf(start.add(3, unit)));
  }

  ensureRange(from: string, to: string) {
    this.window.include(from, to);
  }

  /**
   * Every change of an action goes through here: `change(() => calendarActions.deleteAction(id))`. It completes once the
   * server has carried it out and the days have come anew. Else it fails with a text for people.
   */
  change(carryOut: () => Promise<unknown>) {
    return this.changes.change(carryOut);
  }

  /** The days of that time with a urinalysis, and nothing else in them. */
  async queryActions(start_date: string, end_date: string) {
    const days = await this._queryActions(start_date, end_date);
    return days.map((day) => ({ ...day, actions: day.actions.filter(isUrinalysis) })).filter(({ actions }) => actions.length);
  }

  async queryActionById(id: string) {
    return readAction(await this.ask(`/user_actions/${encodeURIComponent(id)}`));
  }

  /** The tests that are planned, each with the first and the last day to which it can be moved. */
  async queryPlanScale() {
    return expected(readPlans(await this.ask('/double_week/plan', forList())), 'plans');
  }

  /** A command by the server's name for it. One that the app does not know does nothing. */
  getActionCmd(name: string) {
    const command = actionCommands[name];
    return (type: string, parameters: CommandParameters): Promise<unknown> =>
      command ? this[command](type, parameters) : Promise.resolve();
  }

  updateActionProgress(type: string, { progress }: CommandParameters) {
    return this.command('update_action', type, { progress });
  }

  createAction(type: string, { create_params }: CommandParameters) {
    return this.command('create_action', type, create_params);
  }

  updateAcition(type: string, { create_params }: CommandParameters) {
    return this.command('update_action', type, create_params);
  }

  removeAction(type: string, { create_params }: CommandParameters) {
    return this.command('remove_action', type, create_params);
  }

  /** Takes an action out of the calendar, whatever its day. One without a day is of today. */
  remove({ id, type, state, date = clock.today }: UserAction) {
    if (state === 'expired') return this.deleteAction(id);
    return this.removeAction(type, { create_params: { date } });
  }

  async createAndUpdateAction(type: string, parameters: CommandParameters) {
    await this.createAction(type, parameters);
    await this.updateActionProgress(type, parameters);
  }

  /** Completes once the server has carried it out. */
  command(cmd: string, type: string, settings: ActionSettings = {}, wait?: Wait) {
    const hasWorked = () => this.daysShow(cmd, type, settings);
    return this.feedBack.carryOut(this.target, { cmd, settings: { [type]: { ...settings } } }, { hasWorked, ...wait });
  }

  /** For what nobody waits for. */
  _sendFeedback(content: FeedbackCommand) {
    return this.feedBack.sendFeedback(this.target, content);
  }

  /** Makes up for an action after its day. */
  expiredFinish(id: string) {
    return this.changeDirectly('PUT', id);
  }

  /** Only for those whose day has passed. Others are removed with a command. */
  deleteAction(id: string) {
    return this.changeDirectly('DELETE', id);
  }

  /** Beside the production server, some articles have other ids. */
  getArticleId(id: string) {
    const isProduction = CONFIG.api_endpoint === CONFIG.production_endpoint;
    return (!isProduction && tableOf(CONFIG.ARTICLE_MAP)[id]) || id;
  }

  /** An article, or nothing when it does not come. */
  async queryById(id: string) {
    try {
      const article = await this.session.requestHealthCenterApi(`/articles/${encodeURIComponent(this.getArticleId(id))}`);
      const document = articleDocument(article);
      return document && this.buildArticle(document);
    } catch (error) {
      console.error(`Failed to load the article ${id}`, error);
      return undefined;
    }
  }

  buildArticle(document: ArticleDocument) {
    return new ArticleRecord(document, { session: this.session });
  }

  private async _queryActions(start_date: string, end_date: string) {
    return readDays(expected(await this.ask('/user_actions', forList({ start_date, end_date })), 'days'));
  }

  /** Whether the days are as a command wants them; nothing when it is about what they do not show. */
  private async daysShow(cmd: string, type: string, { date, start_date, target, progress }: ActionSettings) {
    const first = date ?? start_date ?? clock.today;
    const days = await this._queryActions(first, dateOf(dayjs(first).add(1, 'week')));
    const planned = days.flatMap(({ date, actions }) => actions.map((action) => ({ ...action, date })));
    const ofKind = planned.filter((action) => action.type === type);
    const isPlanned = ofKind.some((action) => action.date === first);
    if (cmd === 'create_action') return isPlanned;
    if (cmd === 'remove_action') return !isPlanned;
    if (target !== undefined) return ofKind.some((action) => action.target === target);
    // Not every server stores more than the target.
    return progress === undefined ? undefined : ofKind.some((action) => isDone(action) || Number(action.progress) >= progress);
  }

  private get target() {
    return `action:${this.session.uid}`;
  }

  /** The answer says that it is done. When that gets lost, the days do. */
  private async changeDirectly(method: 'PUT' | 'DELETE', id: string) {
    const find = () => this.days.flatMap(({ actions }) => actions).find((action) => action.id === id);
    const wasThere = Boolean(find());
    const shown = when(() => (method === 'PUT' ? find()?.expired_finish === true : wasThere && !find()));
    const answer = this.ask(`/user_actions/${encodeURIComponent(id)}`, { request: { method } });
    return Promise.race([answer, shown]).finally(shown.cancel);
  }

  /** Every action counts on its term. */
  private async queryActionTerm() {
    while (!this.isStopped && !this.actionTerms) {
      const terms = await fetchActionTerm().catch((error: unknown) =>
        console.error('Failed to load the kinds of actions', error),
      );
      if (terms) runInAction(() => (this.actionTerms = terms));
      else await sleep(TRY_AGAIN_MS);
    }
  }

  private ask(path: string, options?: RequestOptions) {
    return this.session.requestHealthCenterApi(`/users/${this.session.uid}${path}`, options);
  }
}
