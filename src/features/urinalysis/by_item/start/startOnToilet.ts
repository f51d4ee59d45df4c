import type { BleDiscovery } from '../../../../bluetooth/BleDiscovery';
import { DiscoveredToiletDevice } from '../../../../bluetooth/devices/DiscoveredToiletDevice';
import { BleDeviceOperationError } from '../../../../bluetooth/errors';
import type { ToiletBleConnection } from '../../../../bluetooth/ToiletBleConnection';
import { sleep } from '../../../../ground/async';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';

const NEARBY_SECS = 60;
const SERVER_MS = 30_000;

export interface StartWishes {
  /** The kind of chip to use. */
  dipstickType?: string;
  reportTypes?: string[];
}

/**
 * Starts a urinalysis through the server and, where the toilet allows it, over Bluetooth at the same time. Whichever is
 * heard of first decides.
 */
export async function startOnToilet(device: ToiletDevice, { dipstickType, reportTypes }: StartWishes) {
  const discovery = DiscoveredToiletDevice.createDiscovery();
  discovery.scan({ seconds: NEARBY_SECS }).catch((error: unknown) => console.warn('Cannot look for toilets', error));
  try {
    const ids = await device.triggerUrinalysis(dipstickType, { reportTypes });
    const answers = [device.waitUrinalysisResponse(ids.actionId, { timeoutMillis: SERVER_MS })];
    if (device.authCode) answers.push(startNearby(device, discovery, { ...ids, dipstickType, reportTypes }));
    await Promise.race(answers);
    device.session.eventStream?.emit('urine_triggered', { actionId: ids.actionId });
  } finally {
    discovery.stopScan();
  }
}

type Trigger = Omit<Parameters<ToiletBleConnection['triggerUrinalysis']>[0], 'uid' | 'code'>;

/** Only a toilet that says no is heard at once. With all other failures the server gets the time to decide first. */
async function startNearby(device: ToiletDevice, discovery: BleDiscovery<DiscoveredToiletDevice>, trigger: Trigger) {
  try {
    await triggerNearby(device, discovery, trigger);
  } catch (error) {
    console.warn('The test did not start over Bluetooth', error);
    if (!(error instanceof BleDeviceOperationError)) await sleep(SERVER_MS);
    throw error;
  }
}

async function triggerNearby(device: ToiletDevice, discovery: BleDiscovery<DiscoveredToiletDevice>, trigger: Trigger) {
  const found = await discovery.waitForPeripheral(NEARBY_SECS, (toilet) => toilet.isDeviceMatch(device));
  if (!found) throw new Error('未找到蓝牙设备');
  const toilet = await found.connect();
  try {
    await toilet.start();
    const { session, authCode: code = '' } = device;
    if (!session.ended) await toilet.triggerUrinalysis({ uid: session.uid, code, ...trigger });
  } finally {
    toilet.disconnect();
  }
}
