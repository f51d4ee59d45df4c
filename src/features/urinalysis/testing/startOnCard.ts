import { Dialog } from '../../../common/components/dialogs/Dialog';
import { CONFIG, reasonOf } from '../../../ground/requests';
import { remember } from '../remembered';
import type { DeviceTestItem } from './controller/DeviceTestItem';
import { START_FAILED, startFailure } from './startFailure';

/** Names the toilet with which the account last started a test. */
export const LAST_USED_DEVICE_KEY = 'lastUsedDevice';

/** Settles when the test runs, or will not; people are told why. */
export async function startOnCard(item: DeviceTestItem, checkBle: () => boolean) {
  if ((await agreesToShare(item.device.serialNumber)) && checkBle()) await start(item);
}

/** Some toilets belong to an organisation, which gets to see the tests. */
async function agreesToShare(serialNumber = '') {
  const owner = CONFIG.TEST_CONSENT_OWNERS[serialNumber];
  if (!owner) return true;
  const message = `启动该马桶需要您授权【${owner}】获取您的个人信息及检测信息`;
  return (await Dialog.confirm({ title: '授权', message })) === 'confirm';
}

async function start(item: DeviceTestItem) {
  const { session } = item.module.testMgr;
  await remember(session.kvStore, LAST_USED_DEVICE_KEY, item.device.id);
  if (session.ended) return;
  try {
    await item.startTest();
  } catch (error) {
    console.warn('Failed to start test', error);
    if (session.ended) return;
    const { title, isRefused } = startFailure(error);
    void Dialog.alert(
      isRefused
        ? { title, message: reasonOf(error, '请检查网络连接') }
        : { title: START_FAILED, message: '请检查马桶网络或稍后重试' },
    );
  }
}
