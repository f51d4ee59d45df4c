import dayjs from 'dayjs';
import { makeAutoObservable, observableRef, runInAction } from 'mobx';

import { clock } from '../../../ground/clock';
import { dateOf } from '../../../ground/dates';
import { Loadable } from '../../../ground/Loadable';
import { RequestError } from '../../../ground/requests';
import type { CalendarActions } from '../CalendarActions';
import { isDone, type UserAction } from '../calendarDays';

/** The server plans anew around a test that moves, which can take longer than other changes. */
export const PATIENCE_MS = 45_000;

type DateRange = readonly [first: string, last: string];

const isWithin = (date: string, [first, last]: DateRange) => first <= date && date <= last;

export interface PlannedTest {
  /** As the server has it. */
  date: string;
  action: UserAction;
  /** The days to which it can be moved. */
  range: DateRange;
}

/** The urine tests that are planned, and the one that the person selects, and can then move or delete. */
export class HealthPlan {
  readonly plan: Loadable<readonly PlannedTest[]>;
  /** The day chosen for the selected test. Empty until somebody begins to edit it. */
  currentdate = '';
  /** The selected test is being edited. */
  requestBtn = false;
  private planScale: readonly DateRange[] | null = null;
  private chosen: PlannedTest | null = null;

  constructor(private readonly calendarActions: CalendarActions) {
    this.plan = new Loadable(() => this.getPlans(), calendarActions.session);
    makeAutoObservable<HealthPlan, 'calendarActions' | 'planScale' | 'chosen'>(this, {
      plan: false,
      calendarActions: false,
      planScale: observableRef,
      chosen: observableRef,
    });
  }

  get tests() {
    return this.plan.value ?? [];
  }

  /** None any more once it was moved, which makes another test of it, or has gone. */
  get selected() {
    return this.tests.find(({ action }) => action.id === this.chosen?.action.id) ?? null;
  }

  /** How many days lie between the tests. */
  get spaceTime() {
    const [first, last] = this.planScale?.[0] ?? [];
    return first ? dayjs(last).diff(first, 'day') : 0;
  }

  /** The days with a dot. */
  get markedDates() {
    return (this.selected ? [this.selected] : this.tests).map((test) => this.dateOf(test));
  }

  /** Where people see the test. */
  dateOf(test: PlannedTest) {
    return (test === this.selected && this.currentdate) || test.date;
  }

  canMoveTo(date: string) {
    return this.requestBtn && this.selected !== null && date >= clock.today && isWithin(date, this.selected.range);
  }

  /** Selects a test, or lets go of it. Says why it can't be changed. */
  clickActionDate(test: PlannedTest) {
    if (test.date < clock.today) return '该行动已过期不支持修改';
    if (isDone(test.action)) return '该行动已完成不支持修改';
    const { selected } = this;
    this.requestCancel();
    if (test !== selected) this.chosen = test;
    return undefined;
  }

  /** Begins to edit the selected test. */
  cancleDisabledStartEndDate() {
    this.currentdate = this.selected?.date ?? '';
    this.requestBtn = true;
  }

  onDayPress(date: string) {
    if (this.canMoveTo(date)) this.currentdate = date;
  }

  requestCancel() {
    this.chosen = null;
    this.currentdate = '';
    this.requestBtn = false;
  }

  get isMoved() {
    return this.selected !== null && this.currentdate !== this.selected.date;
  }

  /** Each week keeps one of its tests. */
  get isOnlyOneOfWeek() {
    const sunday = dayjs(this.selected?.date).startOf('week');
    const week = [dateOf(sunday), dateOf(sunday.add(6, 'day'))] as const;
    return this.tests.filter(({ date }) => isWithin(date, week)).length === 1;
  }

  saveActions() {
    return this._save('update_action', { to_date: this.currentdate });
  }

  removeActions() {
    return this._save('remove_action');
  }

  /** The server has carried it out once it no longer knows the old id. */
  private async _save(command: 'update_action' | 'remove_action', wish: object = {}) {
    const { date, action } = this.selected!;
    const isGone = () => this.isGone(action);
    const wait = { patienceMillis: PATIENCE_MS, isShown: isGone, hasWorked: isGone };
    this.requestBtn = false;
    try {
      await this.calendarActions.change(() => this.calendarActions.command(command, action.type, { date, ...wish }, wait));
    } catch (error) {
      this.requestCancel();
      throw error;
    } finally {
      void this.plan.load();
    }
  }

  private async isGone({ id }: UserAction) {
    try {
      await this.calendarActions.queryActionById(id);
      return false;
    } catch (error) {
      return error instanceof RequestError && error.status === 404;
    }
  }

  private async getPlans() {
    if (!this.planScale) {
      const plans = await this.calendarActions.queryPlanScale();
      const ranges = plans.flatMap(({ adjustable_date: [first, last] }) => (first && last ? [[first, last] as const] : []));
      runInAction(() => (this.planScale = ranges));
    }
    return this.getActions(this.planScale!);
  }

  private async getActions(ranges: readonly DateRange[]): Promise<PlannedTest[]> {
    if (!ranges.length) return [];
    const days = await this.calendarActions.queryActions(ranges[0]![0], ranges.at(-1)![1]);
    const hasOneEach = days.length === ranges.length;
    return days.map(({ date, actions }, place) => ({
      date,
      action: actions[0]!,
      range: (hasOneEach ? ranges[place] : ranges.find((range) => isWithin(date, range))) ?? [date, date],
    }));
  }
}
