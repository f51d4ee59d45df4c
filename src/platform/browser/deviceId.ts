/*
 * Makes the device id from what key-value storage keeps and time-based UUIDs.
 */
import { v1 as timeBasedUuid } from 'uuid';

import { keptDeviceId } from '../deviceId';
import { keyValueStorage } from './keyValueStorage';

export const ids = { timeBased: () => timeBasedUuid() };
export const deviceId = keptDeviceId(keyValueStorage, ids);
