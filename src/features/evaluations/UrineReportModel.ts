/*
 * Decides which urinalysis progress to show: a fixed starting state after a local trigger, or else
 * what the channel's form lists. The event stream or updateLocalTriggeredInfo sets the trigger,
 * and updateForm brings the server's view. The trigger gives way once a listed process has the
 * same action id, or when the polling in follow runs out.
 */
import { action, computed, makeObservable, observableRef } from 'mobx';

import { sleep } from '../../ground/async';
import type { Session } from '../../ground/session';
import type { ChannelForm } from './ChannelForm';
import { readUrineProgress, type UrineProgressReport } from './urineProgress';

const FIRST_LOOK_MS = 5000;
const LOOK_EVERY_MS = 2000;
const LOOKS = 10;

const STARTING: UrineProgressReport = {
  message: '检测正在进行中',
  tips: '正在启动检测',
  procs: [{ status: 'triggering' }],
};

interface UrineReportParts {
  session: Pick<Session, 'eventStream'>;
  refreshChannel: () => Promise<unknown>;
}

/** The urinalysis that runs now. A start on this phone shows at once, though the server lists it only later. */
export class UrineReportModel {
  private form: ChannelForm | null = null;
  private triggered: { actionId: string } | null = null;
  private isStopped = false;
  private stopListening: (() => void) | null = null;

  constructor(private readonly parts: UrineReportParts) {
    makeObservable<this, 'form' | 'triggered' | 'listed'>(this, {
      form: observableRef,
      triggered: observableRef,
      listed: computed,
      report: computed,
      updateForm: action,
      updateLocalTriggeredInfo: action,
    });
  }

  get report(): UrineProgressReport | null {
    return this.triggered ? STARTING : this.listed;
  }

  start() {
    this.isStopped = false;
    // A repeated start keeps the one listener. Without an event stream the field stays null, so a
    // later start tries again.
    this.stopListening ??=
      this.parts.session.eventStream?.on('urine_triggered', (payload) => void this.follow(Object(payload).actionId)) ?? null;
  }

  stop() {
    this.isStopped = true;
    this.stopListening?.();
    this.stopListening = null;
  }

  updateForm(form: ChannelForm | null) {
    this.form = form;
    this.giveWay();
  }

  updateLocalTriggeredInfo(info: { actionId?: string } | null) {
    this.triggered = info?.actionId ? { actionId: info.actionId } : null;
    this.giveWay();
  }

  /** What the server says. */
  private get listed() {
    return readUrineProgress(this.form?.controls[0]) ?? null;
  }

  private giveWay() {
    // With no trigger, a process without an id matches too, undefined against undefined, but that
    // only sets null to null.
    if (this.listed?.procs?.some(({ action_id }) => action_id === this.triggered?.actionId)) this.triggered = null;
  }

  /** The server may need a while to list the start. After that, only what it says counts. */
  private async follow(actionId?: string) {
    this.updateLocalTriggeredInfo({ actionId });
    // Read back after giveWay, so it is null if the server already lists this start. The object
    // itself marks this run: a later trigger makes another one, and this run then ends without
    // clearing it.
    const { triggered } = this;
    await sleep(FIRST_LOOK_MS);
    // The first look comes after 5 s, then up to ten looks 2 s apart, so the starting state lasts
    // about 25 s at most.
    for (let look = 0; look < LOOKS && !this.isStopped; look++) {
      void this.parts.refreshChannel();
      if (!triggered || this.triggered !== triggered) return;
      await sleep(LOOK_EVERY_MS);
    }
    if (triggered && this.triggered === triggered) this.updateLocalTriggeredInfo(null);
  }
}
