import { action, computed, makeObservable, observable, observableRef } from 'mobx';

import { sleep } from '../../ground/async';
import { Loadable } from '../../ground/Loadable';
import { anyId, anyRecord, recordOf, text, textOrNumber, type Read } from '../../ground/readers';
import { unlessRefused, type RequestError } from '../../ground/requests';
import type { Session } from '../../ground/session';

const POLL_MS = 5000;

/** In each unit, and also as a text, a later time is greater. */
const readOrder = recordOf({ _id: anyId, status: text }, { update_time: textOrNumber });
type ConsultationOrder = Read<typeof readOrder>;

/** One chat whose rounds are paid for: the server opens an order for each, and says how it stands. */
export class Consultation {
  order: ConsultationOrder | null = null;
  /** The reading of the order. */
  private readonly reading: Loadable<true>;
  /** A round is being opened, or left. */
  isChanging = false;
  private _isListening = false;

  constructor(
    readonly session: Session,
    readonly convid: string,
  ) {
    makeObservable<this, 'set'>(this, {
      order: observableRef,
      isChanging: observable,
      isInit: computed,
      isInProcess: computed,
      isUnpaid: computed,
      set: action,
    });
    this.reading = new Loadable(async () => {
      const order = orderIn(await session.requestHealthCenterApi(this.path));
      // It can have been on its way while a command changed the order.
      if (order && !isKnown(order, this.order)) this.set({ order });
      return true as const;
    }, session);
  }

  /** Whether the order was read at least once. */
  get inited() {
    return this.reading.value !== null;
  }

  get refreshing() {
    return this.reading.progress === 'loading';
  }

  /** The doctors are yet to come. */
  get isInit() {
    return this.order?.status === 'init';
  }

  get isInProcess() {
    return this.order?.status === 'in_process';
  }

  get isUnpaid() {
    return this.order?.status === 'unpaid';
  }

  /** Never fails. */
  async refresh() {
    if (!this.refreshing) await this.reading.load();
  }

  /** Begins a round with the clinic, or fails. Tells whether it has: the second of two quick taps begins none. */
  async start(clinic_id: string) {
    if (this.isChanging) return false;
    this.set({ isChanging: true });
    try {
      if (this.order && !['completed', 'canceled'].includes(this.order.status)) {
        throw new Error('The current consultation has not been done');
      }
      const body = { convid: this.convid, clinic_id };
      const opening = this.session.requestHealthCenterApi(`/users/${this.session.uid}/consultations`, {
        request: { method: 'POST', body },
        config: { retries: 0 },
      });
      const order = orderIn(await opening.catch(unlessRefused));
      if (order) this.set({ order });
      else await this.lookForRound();
      void this._runAsync();
      return true;
    } catch (error) {
      console.error('Cannot begin a consultation', error);
      if ((error as RequestError).code === 'LastOrderNotDone') void this.refresh();
      throw error;
    } finally {
      this.set({ isChanging: false });
    }
  }

  /** Never fails: the order tells what came of it. */
  async cancel() {
    if (this.isInit) await this.put('cancel');
  }

  /** As `cancel`, once the doctors are there. */
  async end() {
    if (this.isInProcess) await this.put('end');
  }

  /** Once at a time: it would reach the next round as well. */
  private async put(put_method: string) {
    if (this.isChanging) return;
    this.set({ isChanging: true });
    try {
      const request = { method: 'PUT', body: { put_method } };
      const order = orderIn(await this.session.requestHealthCenterApi(this.path, { request }));
      if (order) this.set({ order });
      else this.lookAgain();
    } catch (error) {
      console.warn(`Cannot ${put_method} a consultation`, error);
      this.lookAgain();
    } finally {
      this.set({ isChanging: false });
    }
  }

  /** The command can have worked within the second of the held order, and then the times do not tell. */
  private lookAgain() {
    if (this.order) this.set({ order: { ...this.order, update_time: undefined } });
    void this.refresh();
  }

  /** The answer got lost. */
  private async lookForRound() {
    await this.reading.loadOrFail();
    if (!this.isInit && !this.isInProcess) throw new Error('The server has not begun a consultation');
  }

  private async _runAsync() {
    if (this._isListening) return;
    this._isListening = true;
    while (this.isInit && !this.session.ended) {
      await sleep(POLL_MS);
      await this.refresh();
    }
    this._isListening = false;
  }

  private set(changes: Partial<Pick<Consultation, 'order' | 'isChanging'>>) {
    Object.assign(this, changes);
  }

  private get path() {
    return `/users/${this.session.uid}/consultations/${encodeURIComponent(this.convid)}`;
  }
}

/** Of times that cannot be compared, each is news. */
const isKnown = (order: ConsultationOrder, held: ConsultationOrder | null) =>
  (order.update_time as number) <= (held?.update_time as number);

const orderIn = (answer: unknown) => readOrder(anyRecord(answer).order);
