import { action, autorun, computed, makeObservable, observableRef } from 'mobx';

type Count = () => number | undefined;

/** The sum of all that waits to be seen. */
export class NotificationCounter {
  private counters: { count: Count }[] = [];
  private reactions: (() => void)[] = [];

  constructor() {
    makeObservable<this, 'counters'>(this, {
      counters: observableRef,
      value: computed,
      register: action,
      clear: action,
    });
  }

  get value() {
    return this.counters.reduce((sum, { count }) => sum + (count() ?? 0), 0);
  }

  /** Returns the function that takes the counter out again. */
  register(count: Count) {
    const entry = { count };
    this.counters = [...this.counters, entry];
    return action(() => {
      this.counters = this.counters.filter((other) => other !== entry);
    });
  }

  autorun(run: (value: number) => void) {
    this.reactions.push(autorun(() => run(this.value)));
  }

  clear() {
    this.reactions.forEach((dispose) => dispose());
    this.reactions = [];
    this.counters = [];
  }
}
