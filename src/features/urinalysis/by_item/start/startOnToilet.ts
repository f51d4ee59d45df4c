import type { BleDiscovery } from '../../../../bluetooth/BleDiscovery';
import { DiscoveredToiletDevice } from '../../../../bluetooth/devices/DiscoveredToiletDevice';
import { BleDeviceOperationError } from '../../../../bluetooth/errors';
import type { ToiletBleConnection } from '../../../../bluetooth/ToiletBleConnection';
import { TimeoutError } from '../../../../ground/async';
import { unlessRefused } from '../../../../ground/requests';
import { signOfStart } from '../../../toilets/signOfStart';
import type { ToiletDevice } from '../../../toilets/ToiletDevice';
import { earliestStart, queryTests } from '../../testing/queryTests';

const NEARBY_SECS = 60;

export interface StartWishes {
  /** The kind of chip to use. */
  dipstickType?: string;
  reportTypes?: string[];
}

/**
 * Starts a urinalysis through the server and, where the toilet allows it, over Bluetooth at the same time. Whichever is
 * heard of first decides. Completes with the id of the start, if that is known.
 */
export async function startOnToilet(device: ToiletDevice, { dipstickType, reportTypes }: StartWishes) {
  const discovery = DiscoveredToiletDevice.createDiscovery();
  discovery.search({ seconds: NEARBY_SECS });
  const since = earliestStart();
  device.setStarting(true);
  try {
    const ids = await device.triggerUrinalysis(dipstickType, { reportTypes }).catch(unlessRefused);
    const actionId = ids?.actionId;
    const heard = actionId ? device.waitUrinalysisResponse(actionId) : waitUntilListed(device, since);
    const canStartNearby = actionId && device.authCode;
    const nearby = canStartNearby ? startNearby(device, discovery, { ...ids, dipstickType, reportTypes }, heard) : heard;
    await Promise.race([heard, nearby]);
    device.session.eventStream?.emit('urine_triggered', { actionId });
    return actionId;
  } finally {
    device.setStarting(false);
    discovery.stopScan();
  }
}

/** The answer to the start got lost. A urinalysis that has begun on the toilet since then is the one. */
async function waitUntilListed({ id, session }: ToiletDevice, since: number) {
  const isListed = async () =>
    (await queryTests(session)).some(
      ({ test_type, test_provider, start_time = 0 }) =>
        test_type === 'urinalysis' && test_provider === `device:${id}` && start_time >= since,
    );
  if (!(await signOfStart(session, isListed))) throw new TimeoutError('Nobody has heard of the test');
}

type Trigger = Omit<Parameters<ToiletBleConnection['triggerUrinalysis']>[0], 'uid' | 'code'>;

/** Only a toilet that takes the start, or says no, is `heard` before the server. With all other failures that decides. */
async function startNearby(
  device: ToiletDevice,
  discovery: BleDiscovery<DiscoveredToiletDevice>,
  trigger: Trigger,
  heard: Promise<void>,
) {
  try {
    await triggerNearby(device, discovery, trigger);
  } catch (error) {
    console.warn('The test did not start over Bluetooth', error);
    if (error instanceof BleDeviceOperationError) throw error;
    await heard;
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
