import { action, makeObservable, observableRef } from 'mobx';

import { anyId, recordOf, text, type Read } from '../../ground/readers';
import type { HealthDataManager } from '../../health_data/HealthDataManager';

/** A measuring device as the server keeps it. Some kinds have more fields. */
export const tpDeviceInfo = recordOf(
  /** The kind, "." and what the device itself is known by. */
  { id: anyId },
  { type: text, brand: text, sn: text, mac: text, name: text },
);
export type TPDeviceInfo = Read<typeof tpDeviceInfo>;

export interface TPDeviceParts {
  json: TPDeviceInfo;
  healthDataManager: HealthDataManager;
  /** Has the server write these fields into the record. */
  change: (fields: Partial<TPDeviceInfo>) => Promise<void>;
}

/** One of the account's measuring devices. The registry makes them, and keeps each for as long as it is listed. */
export class TPDevice {
  json: TPDeviceInfo;
  protected readonly healthDataManager: HealthDataManager;
  /** Changes fields of the record, such as the name. */
  readonly update: TPDeviceParts['change'];

  constructor({ json, healthDataManager, change }: TPDeviceParts) {
    this.json = json;
    this.healthDataManager = healthDataManager;
    this.update = change;
    makeObservable(this, { json: observableRef, loadFromJson: action });
  }

  loadFromJson(json: TPDeviceInfo) {
    this.json = json;
  }

  /** Its kind. */
  get type() {
    return typeOf(this.json);
  }

  get id() {
    return this.json.id.split('.')[1] ?? '';
  }

  /** With the kind before it. */
  get deviceId() {
    return this.json.id;
  }

  get name() {
    return this.json.name ?? '';
  }

  get brand() {
    return this.json.brand;
  }

  get sn() {
    return this.json.sn;
  }

  get mac() {
    return this.json.mac;
  }

  /** How results name it. */
  get _resultProvider() {
    return `${this.json.type ?? 'third_party_device'}:${this.json.id}`;
  }

  /** For kinds that work by themselves while their account is in front. */
  start() {}

  stop() {}

  /** The account has it no more. */
  retire() {
    this.stop();
  }
}

export const typeOf = ({ id }: TPDeviceInfo) => id.split('.')[0] ?? '';

/** The device that a screen was opened with. A link can only bring what looks like one. */
export function liveTPDevice(params: unknown) {
  const device = (params as { device?: unknown } | null | undefined)?.device;
  return device instanceof TPDevice ? device : undefined;
}
