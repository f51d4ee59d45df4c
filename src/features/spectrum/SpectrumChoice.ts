import { makeAutoObservable, reaction } from 'mobx';

import type { Session } from '../../ground/session';
import type { TalvenuManager } from '../home/TalvenuManager';
import { positionOfType, SHOWN_TYPES } from './showTypes';

/** Kept on the phone: 1 for rings, 0 for lists. */
export const SHOW_RING_KEY = 'health_line_showRing';

/** The greeting asks for a part while the rings are still coming up. */
const SIGNAL_DELAY_MS = 200;

/** Which part of the spectrum the person looks at, and whether as rings or as lists. */
export class SpectrumChoice {
  typeIndex = 0;

  constructor(
    public showRing: boolean,
    private readonly kvStore: Session['kvStore'],
  ) {
    makeAutoObservable<this, 'kvStore'>(this, { kvStore: false }, { autoBind: true });
  }

  /** The place of the chosen part in the bar, and of its list. */
  get position() {
    return positionOfType(this.typeIndex);
  }

  select(typeIndex: number) {
    this.selectPosition(positionOfType(typeIndex));
  }

  /** Beyond the ends there is nothing to choose. */
  selectPosition(position: number) {
    this.typeIndex = SHOWN_TYPES[position]?.index ?? this.typeIndex;
  }

  selectCategory(category: string) {
    this.selectPosition(SHOWN_TYPES.findIndex(({ id }) => id === category));
  }

  /** Shows what the greeting asks for, until the returned function is called. */
  follow(greeting: Pick<TalvenuManager, 'typeIndex' | 'typeIndexCount'>) {
    return reaction(
      () => greeting.typeIndexCount,
      (count) => count && this.select(greeting.typeIndex),
      { delay: SIGNAL_DELAY_MS, fireImmediately: true },
    );
  }

  switchMode() {
    this.showRing = !this.showRing;
    void this.kvStore.setItem(SHOW_RING_KEY, this.showRing ? 1 : 0).catch(() => {});
  }
}
