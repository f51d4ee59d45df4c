import { sleep } from '../../ground/async';
import type { ToiletDevice } from './ToiletDevice';

const READS = 7;
const READ_EVERY_MS = 2000;

/** Toilets carry out in their own time what they are told, so a change has succeeded once the toilet reports it. */
export async function changeUntilReported(
  device: Pick<ToiletDevice, 'reload'>,
  command: () => Promise<unknown>,
  isReported: () => boolean,
) {
  try {
    await command();
    for (let reads = 0; reads < READS; reads++) {
      await sleep(READ_EVERY_MS);
      await device.reload();
      if (isReported()) return;
    }
  } catch (cause) {
    throw new Error('操作失败，请检查网络', { cause });
  }
  throw new Error('操作失败');
}
