import { DiscoveredToiletDevice } from '../../../bluetooth/devices/DiscoveredToiletDevice';
import type { ToiletBleConnection } from '../../../bluetooth/ToiletBleConnection';
import { TimeoutError } from '../../../ground/async';
import { clock, stopwatch } from '../../../ground/clock';
import { isRefusal, reasonOf, unlessRefused } from '../../../ground/requests';
import { answerBeforeStart, answerTo, signOfStart, TIME_TO_BEGIN_MS } from '../../toilets/signOfStart';
import type { ToiletDevice } from '../../toilets/ToiletDevice';
import { hasReport, lastStartOn, type SentStart } from '../lastStart';
import type { HealthTestInfo } from './HealthTestRecord';
import { queryTests } from './queryTests';

/** The toilet was told to start, but nobody has heard of a test. */
export class DeviceStartTestTimeoutError extends TimeoutError {
  override name = 'DeviceStartTestTimeoutError';

  constructor() {
    super('device timeout');
  }
}

/** Nothing was sent: the last start has led to a report after all, which people may not know of. */
export class AlreadyTestedError extends Error {
  override name = 'AlreadyTestedError';
  readonly isRefused = true;

  constructor() {
    super('请先查看报告。\n想再测一次，请重新启动');
  }
}

/** The server said no, or the toilet, or the app before it asked them. */
export const isRefused = (error: unknown) => isRefusal(error) || Object(error).isRefused === true;

export interface StartWishes {
  /** The kind of chip to use. */
  dipstickType?: string;
  reportTypes?: string[];
  /** The slot of the chip to use, among all of the toilet. */
  boxIndex?: number;
}

/** Completes with the id of the start, if that is known. Until then no screen may use up a second chip. */
export async function startUrinalysis(device: ToiletDevice, wishes: StartWishes) {
  device.setStarting(true);
  try {
    return await startOnToilet(device, 'urinalysis', wishes, async () => {
      const { actionId, ...ids } = await device.triggerUrinalysis(wishes.dipstickType, wishes);
      // Without the id of the start, the toilet would take the one over Bluetooth for another.
      if (!actionId) return undefined;
      const start = { actionId, ...ids, ...wishes };
      return { actionId, trigger: (toilet, caller) => toilet.triggerUrinalysis({ ...caller, ...start }) };
    });
  } finally {
    device.setStarting(false);
  }
}

export const startEcg = (device: ToiletDevice) =>
  startOnToilet(device, 'ecg', {}, async () => {
    const start = await device.triggerEcg();
    return { trigger: (toilet, caller) => toilet.triggerEcg({ ...caller, ...start }) };
  });

type TestType = 'urinalysis' | 'ecg';

interface Sent {
  /** For a urinalysis the server says what the toilet makes of it. */
  actionId?: string;
  /** Tells the toilet itself to make the same start. */
  trigger: (toilet: ToiletBleConnection, caller: { uid: string; code: string }) => Promise<void>;
}

/**
 * Starts a test through the server and, where the toilet allows it, over Bluetooth, too: the phone may be right beside a
 * toilet without a line. The toilet takes whichever comes first, and only when none does, the start has failed. A toilet
 * that tests already gets none, nor does one of which nobody can say that.
 */
async function startOnToilet(
  device: ToiletDevice,
  type: TestType,
  { dipstickType }: StartWishes,
  send: () => Promise<Sent | undefined>,
) {
  const last = lastStart(device, type);
  const hasRun = (start: SentStart) => hasReport(start, awaited(device), type);
  const look = () => Promise.all([runningTest(device, type), last.recall().then((start) => start && hasRun(start))]);
  const [running, isOver] = await answerBeforeStart(look).catch((error: unknown) => {
    throw { message: reasonOf(error), isRefused: true };
  });
  // It takes no other sample any more, and nobody should give one in vain. What became of the last start is still to be told.
  if (running && (running.status?.status === 'ANALYSIS' || usesOtherChip(device, running, dipstickType))) {
    throw { message: '上一次检测尚未结束', isRefused: true };
  }
  if (running || isOver) void last.keep(null);
  if (running) return undefined;
  if (isOver) throw new AlreadyTestedError();
  const start = { at: clock.now() };
  await last.keep(start);
  try {
    const sent = await send().catch(unlessRefused);
    const actionId = sent?.actionId;
    const heard = actionId ? device.waitUrinalysisResponse(actionId) : waitUntilTesting(device, type, () => hasRun(start));
    await Promise.race([heard, sent ? startNearby(device, sent, heard).catch(() => heard) : heard]);
    void last.keep(null);
    return actionId;
  } catch (error) {
    // An earlier start can have been faster, such as one from before a restart of the app.
    const begun = await answerTo(() => runningTest(device, type)).catch(() => undefined);
    const isTesting = begun && !usesOtherChip(device, begun, dipstickType);
    await last.keep(isTesting || isRefused(error) ? null : start);
    if (isTesting) return undefined;
    throw error;
  }
}

export const lastStart = (device: ToiletDevice, type: TestType) => lastStartOn(`/devices/${device.id}/${type}`, device.session);

/** Than the one that people ask for. Where nobody can say that, the test counts as theirs. */
function usesOtherChip({ slots }: ToiletDevice, { start_params }: HealthTestInfo, wanted?: string) {
  const used = slots[start_params?.box_index ?? NaN]?.dipstick?.category_id;
  return Boolean(used && wanted && used !== wanted);
}

/** The one that the server lists. */
async function runningTest(device: ToiletDevice, type: TestType) {
  const tests = await queryTests(awaited(device));
  return tests.find(({ test_type, test_provider, end }) => !end && test_type === type && test_provider === `device:${device.id}`);
}

/** A phone that was put away can have slept through the whole test, which is not listed any more. */
async function waitUntilTesting(device: ToiletDevice, type: TestType, hasRun: () => Promise<boolean>) {
  const test = await signOfStart(device.session, () => runningTest(device, type));
  if (!test && !(await answerTo(hasRun))) throw new DeviceStartTestTimeoutError();
}

const awaited = ({ session }: ToiletDevice) => session.awaitedWhile(() => true);

async function startNearby(device: ToiletDevice, { trigger }: Sent, heard: Promise<void>) {
  const { session, authCode: code } = device;
  if (!code) throw new Error('The toilet takes no start over Bluetooth');
  const waited = stopwatch();
  const toilet = await DiscoveredToiletDevice.connectDevice(device, session.kvStore, { seconds: TIME_TO_BEGIN_MS / 1000 });
  try {
    await toilet.start();
    // The phone can come near, or wake up there, long after people have left or read that the start has failed.
    await Promise.race([heard, undefined]);
    if (waited() > TIME_TO_BEGIN_MS) throw new TimeoutError('Nobody waits for the toilet any more');
    if (!session.ended) await trigger(toilet, { uid: session.uid, code });
  } finally {
    toilet.disconnect();
  }
}
