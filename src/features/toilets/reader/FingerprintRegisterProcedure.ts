import { action, computed, makeObservable, observable, observableRef, runInAction } from 'mobx';

import { BleDeviceOperationError } from '../../../bluetooth/errors';
import { tipsFor } from '../../../bluetooth/procedures/tipsFor';
import type { ToiletRemoteControllerConnection } from '../../../bluetooth/ToiletRemoteControllerConnection';
import { sleep } from '../../../ground/async';
import { phone } from '../../../platform/phone';
import type { FingerprintPlan } from './fingerprintPlan';
import { ReaderProcedure } from './shared/ReaderProcedure';

/** How long people see what came of a touch. */
const PAUSE_MS = 3000;
const BUZZ_MS = 500;

type TouchStatus = 'waiting' | 'failed' | 'succeed';

/** Teaches a reader one finger with a few touches. */
export class FingerprintRegisterProcedure extends ReaderProcedure {
  pageIds: readonly number[] = [];
  /** The touches for each page go into these buffers of the reader, one each. */
  bufferIds: readonly number[] = [];
  currentPageIndex = 0;
  currentBufferIndex = 0;
  currentTouchStatus: TouchStatus = 'waiting';
  /** Why the last touch was refused. */
  currentTouchError = '';

  constructor(private readonly makePlan: () => Promise<FingerprintPlan>) {
    super((error) => tipsFor(error, '录入指纹失败'));
    makeObservable<this, 'refuse' | 'setTouchStatus' | 'beginTouch'>(this, {
      pageIds: observableRef,
      bufferIds: observableRef,
      currentPageIndex: observable,
      currentBufferIndex: observable,
      currentTouchStatus: observable,
      currentTouchError: observable,
      totalTouches: computed,
      currentTouchIndex: computed,
      beginTouch: action,
      setTouchStatus: action,
      refuse: action,
    });
  }

  get totalTouches() {
    return this.pageIds.length * this.bufferIds.length;
  }

  /** From 0 on. */
  get currentTouchIndex() {
    return this.bufferIds.length * this.currentPageIndex + this.currentBufferIndex;
  }

  protected async execute() {
    this.listen();
    const { pageIds, existPageMasks, connectIf, commit } = await this.makePlan();
    const reader = await this.findReader(connectIf);
    runInAction(() => {
      this.bufferIds = reader.version >= 2 ? [0, 1, 2] : [1, 2];
      this.pageIds = pageIds;
    });
    const connection = await this.connect(reader);
    await this.steps.run(() => connection.maskFingerprints(existPageMasks));
    for (const pageIndex of pageIds.keys()) await this.teachPage(connection, pageIndex);
    // Once the server hears of the finger it hears all of it, whoever has left.
    await commit();
  }

  private async teachPage(connection: ToiletRemoteControllerConnection, pageIndex: number) {
    const { pageIds, bufferIds, totalTouches } = this;
    for (const bufferIndex of bufferIds.keys()) {
      this.beginTouch(pageIndex, bufferIndex);
      await this.collect(connection, bufferIds[bufferIndex]!);
      if (bufferIndex === bufferIds.length - 1) await this.steps.run(() => connection.createFingerprint(pageIds[pageIndex]!));
      if (this.currentTouchIndex === totalTouches - 1) return;
      this.setTouchStatus('succeed');
      await this.steps.run(() => sleep(PAUSE_MS));
    }
  }

  /** A touch that the reader refuses can be repeated as often as it takes. */
  private async collect(connection: ToiletRemoteControllerConnection, bufferId: number) {
    for (;;) {
      this.setTouchStatus('waiting');
      try {
        await this.steps.run(() => connection.collectFingerprint(bufferId));
        return phone.vibration.vibrate(BUZZ_MS);
      } catch (error) {
        if (!(error instanceof BleDeviceOperationError)) throw error;
        this.refuse(error);
        await this.steps.run(() => sleep(PAUSE_MS));
      }
    }
  }

  private beginTouch(pageIndex: number, bufferIndex: number) {
    this.currentPageIndex = pageIndex;
    this.currentBufferIndex = bufferIndex;
    this.currentTouchStatus = 'waiting';
    this.setStatus('progress');
  }

  private setTouchStatus(status: TouchStatus) {
    this.currentTouchStatus = status;
  }

  private refuse({ message }: BleDeviceOperationError) {
    this.currentTouchStatus = 'failed';
    this.currentTouchError = `采集失败，${message}`;
  }
}
