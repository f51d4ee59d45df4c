import { autorun } from 'mobx';

import type { Session } from '../session';
import type { ChannelModel } from './ChannelModel';

/** Remembers its state on the phone. Once that is read, it follows its channel while the account shows. */
export abstract class KeptChannelModel<State extends object> implements ChannelModel {
  protected status: 'init' | 'ready' | 'stopped' = 'init';
  private isPaused = true;
  private stopSaving = () => {};

  protected abstract readonly subscriber: { start(): void; stop(): void };

  constructor(
    private readonly session: Session,
    private readonly storageKey: string,
  ) {}

  protected abstract get state(): State;
  /** Takes in what was kept; nothing on a phone that is new to the channel. */
  protected abstract restore(state?: State): void;

  start() {
    void this.getReady();
  }

  stop() {
    this.background();
    this.status = 'stopped';
    this.stopSaving();
  }

  foreground() {
    this.isPaused = false;
    if (this.status === 'ready') this.follow();
  }

  background() {
    this.isPaused = true;
    this.subscriber.stop();
  }

  protected follow() {
    this.subscriber.start();
  }

  private async getReady() {
    const { kvStore } = this.session;
    const state = await kvStore
      .getItem<State>(this.storageKey)
      .catch((error: unknown) => console.error(`Cannot read ${this.storageKey}`, error));
    if (this.status === 'stopped') return;
    this.restore(state ?? undefined);
    this.stopSaving = autorun(() => {
      kvStore
        .setItem(this.storageKey, this.state)
        .catch((error: unknown) => console.error(`Cannot keep ${this.storageKey}`, error));
    });
    this.status = 'ready';
    if (!this.isPaused) this.follow();
  }
}
