/*
 * Tracks how much fertilizer a task has granted and how much of it was collected. The server's
 * record supplies the total, a stored record may supply the collected part, and the difference can
 * be moved into the shared stock. TaskFactory decides by category whether a record becomes such a
 * task.
 */
import { action, computed, makeObservable, observable, observableRef } from 'mobx';

import type { StockOptions, StoredTask, TaskRecord } from './gameRecords';

/** Earns fertilizer. The server grants it, and the player collects it. */
export class FertilizerCollectionTask {
  id = '';
  name?: string;
  category?: string;
  title?: string;
  description?: string;
  totalAmount = 0;
  collectedAmount = 0;
  remoteState: TaskRecord;

  constructor(
    remote: TaskRecord,
    stored: StoredTask | undefined,
    private readonly options: StockOptions,
  ) {
    // Runs before updateRemote(), so that method is already an action when it first changes the
    // fields.
    this.remoteState = remote;
    makeObservable(this, {
      totalAmount: observable,
      collectedAmount: observable,
      remoteState: observableRef,
      availableAmount: computed,
      updateRemote: action,
      collect: action,
    });
    this.updateRemote(remote, stored);
  }

  /**
   * Stays at 0 if the total falls below what was collected, as with 20 granted and 30 collected.
   */
  get availableAmount() {
    return Math.max(0, this.totalAmount - this.collectedAmount);
  }

  get state() {
    const { id, name, category, totalAmount: total_amount, collectedAmount: collected_amount } = this;
    return { id, name, category, total_amount, collected_amount };
  }

  /**
   * A stored record takes precedence for the collected amount, even when it lacks one and so
   * counts as 0. Without a stored record the server's figure replaces the local one.
   */
  updateRemote(remote: TaskRecord, stored?: StoredTask) {
    const { id, name, category, title, description, total_amount = 0 } = remote;
    const { collected_amount = 0 } = stored ?? remote;
    // Fields missing from the new record are overwritten with undefined, so no old title lingers.
    Object.assign(this, { id, name, category, title, description });
    this.totalAmount = total_amount;
    this.collectedAmount = collected_amount;
    this.remoteState = remote;
  }

  /** Gives what it has added to the stock. */
  collect() {
    // Read before collectedAmount changes, since it would be 0 afterwards. With 50 granted and 20
    // collected, this adds 30, and a second call adds 0.
    const amount = this.availableAmount;
    this.options.incFertilizer(amount);
    this.collectedAmount = this.totalAmount;
    return amount;
  }
}

export class TaskFactory {
  constructor(private readonly options: StockOptions) {}

  /** Null for a task of another game. */
  createTask(remote: TaskRecord, stored?: StoredTask) {
    return remote.category === 'fertilizer_collection' ? new FertilizerCollectionTask(remote, stored, this.options) : null;
  }
}
