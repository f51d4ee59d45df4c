import { action, makeObservable, observableRef } from 'mobx';

import type { ChannelModel, ChannelModelParts } from '../../ground/channels/ChannelModel';
import { ChannelSubscriber, type ChannelState } from '../../ground/channels/ChannelSubscriber';

/** What the server says about the account's health. Its forms and reports come later. */
export class RiskAssessmentChannelModel implements ChannelModel {
  state: ChannelState = {};
  private readonly subscriber: ChannelSubscriber;

  constructor({ name, session }: ChannelModelParts) {
    makeObservable<this, 'show'>(this, { state: observableRef, show: action });
    this.subscriber = new ChannelSubscriber({ name, session, onChange: (state) => this.show(state) });
  }

  start() {}

  stop() {
    this.subscriber.stop();
  }

  foreground() {
    this.subscriber.start();
  }

  background() {
    this.subscriber.stop();
  }

  private show(state: ChannelState) {
    this.state = state;
  }
}
