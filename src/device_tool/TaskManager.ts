import { action, makeObservable, observableRef, runInAction } from 'mobx';

import { AsyncLock } from '../ground/async';
import { anyRecord } from '../ground/readers';
import { phone } from '../platform/phone';
import type { ToiletTestTask } from './toilet_test/ToiletTestTask';

const KEY = 'testing_tasks';
const MAX_TASKS = 10;

/** The class of each type of task, by the `type` of its records. */
type TaskTypes = Readonly<Record<string, { clazz: typeof ToiletTestTask }>>;

/** With this a task has its changes kept. */
export interface TaskContext {
  save(): Promise<void>;
}

/** The newest tasks, as the phone keeps them. */
export class TaskManager {
  /** The newest first. */
  tasks: readonly ToiletTestTask[] = [];
  private readonly lock = new AsyncLock();

  constructor(private readonly types: TaskTypes) {
    makeObservable(this, { tasks: observableRef, addTask: action });
  }

  get context(): TaskContext {
    return { save: () => this.save() };
  }

  /** What cannot be read is left out. */
  async load() {
    await this.lock.executeWithLock(async () => {
      const stored = (await readList()).flatMap((record) => {
        const { clazz } = this.types[String(anyRecord(record).type)] ?? {};
        const json = clazz?.read(record);
        return clazz && json ? new clazz(json, this.context) : [];
      });
      // Somebody can have been faster than the storage.
      runInAction(() => (this.tasks = [...this.tasks, ...stored].slice(0, MAX_TASKS)));
    });
  }

  addTask(task: ToiletTestTask) {
    this.tasks = [task, ...this.tasks].slice(0, MAX_TASKS);
    void this.save();
  }

  /** Writes all tasks as they are when its turn comes. Never fails: there is nothing that people could do about it. */
  async save() {
    const write = () => phone.keyValueStorage.set(KEY, JSON.stringify(this.tasks.map(({ json }) => json)));
    await this.lock.executeWithLock(write, {}).catch((error: unknown) => console.warn('Cannot keep the tasks', error));
  }
}

async function readList(): Promise<unknown[]> {
  try {
    const list: unknown = JSON.parse((await phone.keyValueStorage.get(KEY)) ?? '[]');
    return Array.isArray(list) ? list : [];
  } catch (error) {
    console.warn('Cannot read the tasks', error);
    return [];
  }
}
