import { action, makeObservable, observableRef, when } from 'mobx';

import { Dialog } from '../../../common/components/dialogs/Dialog';
import { phone } from '../../../platform/phone';
import type { LastReceivedData } from './LastReceivedData';
import type { MeasuringDevice } from './MeasuringDevice';
import type { Reading } from './Reading';

export const CONNECTION_STATUS_TEXT = { init: '初始化', connected: '已连接', disconnected: '连接失败' } as const;
export type ConnectionStatus = (typeof CONNECTION_STATUS_TEXT)[keyof typeof CONNECTION_STATUS_TEXT];

interface DeviceError {
  errCode: number;
  errMsg: string;
}

/** A device at work, for as long as somebody looks at it, and what becomes of its readings. */
export abstract class TPDeviceConnection {
  /** The word for the device. */
  abstract readonly name: string;
  /** Nothing when the device says something that the app does not know. */
  abstract readonly connectStatus: ConnectionStatus | undefined;
  /** The last one that was uploaded. */
  latest_result: Reading | null = null;
  /** What went wrong on the device, until the person has read it. */
  error_data: DeviceError | null = null;
  /** Readings that are neither uploaded nor discarded. */
  private undecided: readonly Reading[] = [];

  constructor(protected readonly device: MeasuringDevice) {
    makeObservable<this, 'undecided' | 'take' | 'drop'>(this, {
      undecided: observableRef,
      latest_result: observableRef,
      error_data: observableRef,
      onSetLatestResult: action,
      onClearErrData: action,
      onClearData: action,
      take: action,
      drop: action,
    });
  }

  /** The reading that people are asked about. */
  get modal_result() {
    return this.undecided[0] ?? null;
  }

  /** Measures anew. Never fails: the status tells how it goes. */
  abstract start(): void;
  abstract stop(): void;

  /** For whoever leaves without a word: what was measured counts, unless they have said no. */
  leave() {
    this.stop();
    const { unsentReadings } = this.device;
    for (const reading of this.undecided)
      when(
        () => !reading.isBusy,
        () => unsentReadings.release(reading.id),
      );
  }

  /** Sends the reading that waits. After a failure it stays, to be sent again. */
  async uploadResult() {
    const reading = this.modal_result;
    if (!reading || reading.isBusy) return;
    reading.goTo('uploading');
    try {
      await this.device.uploadResult(reading);
      this.onSetLatestResult(reading);
      phone.toast.show('上传成功', 'middle');
    } catch (error) {
      console.warn('Cannot upload a reading', error);
      reading.goTo('failed');
      phone.toast.show('上传失败', 'middle');
    }
  }

  /** Asks whether the reading that waits may go. */
  async disposeResult() {
    const reading = this.modal_result;
    if (!reading || reading.isBusy) return;
    const { step } = reading;
    reading.goTo('asking');
    // Without an answer the reading would be sent, which the person was about to prevent.
    const answer = await Dialog.confirm({ title: '确认作废本次数据吗？', outlives: 'screen' });
    if (answer === 'confirm') this.drop(reading);
    else reading.goTo(step);
  }

  onSetLatestResult(reading: Reading) {
    this.latest_result = reading;
    this.drop(reading);
  }

  onClearErrData() {
    this.error_data = null;
  }

  /** A reading that people are still asked about stays. */
  onClearData() {
    this.latest_result = null;
    this.error_data = null;
  }

  /** Another measurement takes the place of one that still counts down, but not of one that could not be uploaded. */
  protected take(reading: Reading, ...marks: Parameters<LastReceivedData['isNew']>) {
    if (!this.device.lastReceivedData.isNew(...marks)) return;
    this.undecided.filter(({ step }) => step === 'waiting').forEach((replaced) => this.drop(replaced));
    this.device.hold(reading);
    this.undecided = [...this.undecided, reading];
  }

  private drop(reading: Reading) {
    this.undecided = this.undecided.filter((other) => other !== reading);
    this.device.unsentReadings.discard(reading.id);
  }
}
