import { action, makeObservable, observable, observableRef } from 'mobx';

import { anyId, flag, listOf, number, recordOf, text, unixTime, type Read } from '../../../ground/readers';

/** A test as the server lists it. Times are Unix seconds. */
const healthTest = recordOf(
  { id: anyId },
  {
    /** "urinalysis" or "ecg". */
    test_type: text,
    /** "device:" and the toilet's id. */
    test_provider: text,
    start_time: unixTime,
    /** The slot whose chip it uses. */
    start_params: recordOf({}, { box_index: number }),
    /** Its phase: "START", "SAMPLING" or "ANALYSIS", when that began and when it will end. */
    status: recordOf({}, { time: unixTime, status: text, est_end_time: unixTime }),
    end: flag,
    /** What an ECG has measured so far, by name. */
    ecg_data: recordOf({}, {}),
  },
);

export const healthTestList = listOf(healthTest);
export type HealthTestInfo = Read<typeof healthTest>;
export type TestStatus = NonNullable<HealthTestInfo['status']>;

/** One run of a toilet, which screens can follow. */
export class HealthTestRecord {
  readonly id: string;
  testInfo: HealthTestInfo;
  /** A new object whenever the test has moved on. */
  statusObj: TestStatus = {};
  ecgData: Readonly<Record<string, unknown>> = {};
  end = false;

  constructor(
    info: HealthTestInfo,
    /** Stands in for a test that the server does not list yet. */
    readonly isInitTest = false,
  ) {
    this.id = info.id;
    this.testInfo = info;
    makeObservable(this, {
      testInfo: observableRef,
      statusObj: observableRef,
      ecgData: observableRef,
      end: observable,
      realodFromInfo: action,
    });
    this.realodFromInfo(info);
  }

  realodFromInfo(info: HealthTestInfo) {
    this.testInfo = info;
    this.statusObj = info.status ?? {};
    this.ecgData = (info.ecg_data as Record<string, unknown> | undefined) ?? {};
    this.end = info.end ?? false;
  }

  get testType() {
    return this.testInfo.test_type;
  }

  get testProvider() {
    return this.testInfo.test_provider;
  }

  get startTime() {
    return this.testInfo.start_time ?? 0;
  }

  get startParams() {
    return this.testInfo.start_params ?? {};
  }

  get status() {
    return this.statusObj.status;
  }
}
