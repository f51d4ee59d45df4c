import { action, makeObservable, observable, observableRef } from 'mobx';

import type { Session } from '../session';
import type { ChannelModel, ChannelModelClass } from './ChannelModel';
import { MessageServiceChannelModel } from './MessageServiceChannelModel';

interface ChannelEntry {
  name: string;
  channelModel: ChannelModelClass;
}

const fixedChannels: readonly ChannelEntry[] = [
  { name: 'pura_vexa_strategy', channelModel: MessageServiceChannelModel },
  { name: 'service', channelModel: MessageServiceChannelModel },
];

/** The account's channels, which follow what the server announces. Only while the account shows do they hold sockets. */
export class ChannelsManager {
  status: 'init' | 'loading' | 'running' | 'stopped' = 'init';
  loadError: { message: string } | null = null;
  /** By the name of the channel; null until all of them have started. */
  channelModels: ReadonlyMap<string, ChannelModel> | null = null;

  readonly session: Session;
  private readonly entries = [...fixedChannels];
  private isInForeground = false;

  constructor({ session }: { session: Session }) {
    this.session = session;
    makeObservable<this, 'beginLoad' | 'publish' | 'failLoad'>(this, {
      status: observable,
      loadError: observableRef,
      channelModels: observableRef,
      stop: action,
      registerChannelModel: action,
      beginLoad: action,
      publish: action,
      failLoad: action,
    });
  }

  start() {
    void this.loadForReady();
  }

  stop() {
    this.isInForeground = false;
    this.status = 'stopped';
    this.channelModels?.forEach((model) => model.stop());
  }

  foreground() {
    this.isInForeground = true;
    if (this.status === 'running') this.channelModels?.forEach((model) => model.foreground());
  }

  background() {
    this.isInForeground = false;
    if (this.status === 'running') this.channelModels?.forEach((model) => model.background());
  }

  getChannelModel<Model extends ChannelModel = ChannelModel>(name: string) {
    return (this.channelModels?.get(name) as Model | undefined) ?? null;
  }

  /** For a channel that the next load is to create. */
  registerChannel(entry: ChannelEntry) {
    if (this.entries.some(({ name }) => name === entry.name)) throw new Error(`Channel for name ${entry.name} already exists`);
    this.entries.push(entry);
  }

  /** For a channel that starts at once, or with all the others when these have not started yet. */
  registerChannelModel({ name, channelModel }: ChannelEntry) {
    // A list of devices can still arrive after the sign-out.
    if (this.status === 'stopped') return;
    this.entries.push({ name, channelModel });
    if (!this.channelModels) return;

    const model = new channelModel({ name, session: this.session });
    this.channelModels = new Map(this.channelModels).set(name, model);
    try {
      model.foreground();
      model.start();
    } catch (error) {
      model.stop();
      throw error;
    }
  }

  async loadForReady() {
    if (this.status !== 'init') return;
    this.beginLoad();
    const models = new Map<string, ChannelModel>();
    const stopAll = () => models.forEach((model) => model.stop());
    try {
      // Channels that are registered meanwhile are reached too: nothing waits between the last one and `publish`.
      for (const { name, channelModel } of this.entries) {
        if (models.has(name)) continue;
        const model = new channelModel({ name, session: this.session });
        models.set(name, model);
        await model.start();
        if (!this.isLoading) return stopAll();
      }
      this.publish(models);
    } catch (error) {
      console.error('Failed to load the channels', error);
      stopAll();
      this.failLoad();
    }
  }

  private get isLoading() {
    return this.status === 'loading';
  }

  private beginLoad() {
    this.status = 'loading';
    this.loadError = null;
  }

  private publish(models: Map<string, ChannelModel>) {
    if (this.isInForeground) models.forEach((model) => model.foreground());
    this.channelModels = models;
    this.status = 'running';
  }

  private failLoad() {
    if (!this.isLoading) return;
    this.status = 'init';
    this.loadError = { message: '加载失败' };
  }
}
