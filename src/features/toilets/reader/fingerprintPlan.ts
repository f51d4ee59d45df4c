import type { DiscoveredToiletRemoteControllerDevice } from '../../../bluetooth/devices/DiscoveredToiletRemoteControllerDevice';
import type { ToiletDevice } from '../ToiletDevice';
import type { UrineTestItem } from '../toiletRecords';

const MASK_BYTES = 16;
/** A finger is stored this many times, each from touches of its own. */
const PAGES = 2;

/** Where a new finger goes, and what comes before and after. */
export interface FingerprintPlan {
  pageIds: readonly number[];
  /** A bit for each page in use, so that the reader forgets what earlier attempts have left behind. */
  existPageMasks: readonly number[];
  connectIf: (reader: DiscoveredToiletRemoteControllerDevice) => boolean;
  commit: () => Promise<void>;
}

/** Tries any reader, and keeps nothing. */
export const trialPlan: FingerprintPlan = {
  pageIds: [73],
  existPageMasks: Array<number>(MASK_BYTES).fill(0xff),
  connectIf: () => true,
  commit: async () => {},
};

/** Fails with advice for people when the toilet's reader cannot take another finger. */
export async function planFingerprint(device: ToiletDevice, testItems: readonly UrineTestItem[]): Promise<FingerprintPlan> {
  await device.reload();
  const reader = device.remoteController;
  if (!reader) throw advice('没有指纹识别仪与此设备配对', '请添加指纹识别仪与设备配对后重试');
  if (reader.getAvaliableFingerprintPages().length < PAGES) throw advice('指纹已满', '请删除部分指纹后重试');

  const title = reader.getNextFingerprintTitle(device.session.uid);
  const pageIds = reader.getNextNFingerprintPages(PAGES);
  return {
    pageIds,
    existPageMasks: maskOf(reader.getUsedFingerprintPages()),
    connectIf: ({ macAddress }) => reader.isMacAddressMatch(macAddress),
    commit: () => device.createFingerprint(title, pageIds, testItems, reader.macAddress),
  };
}

const maskOf = (pages: readonly number[]) =>
  Array.from({ length: MASK_BYTES }, (_, byte) =>
    pages.filter((page) => page >> 3 === byte).reduce((bits, page) => bits | (1 << (page & 7)), 0),
  );

const advice = (...lines: string[]) =>
  Object.assign(new Error(lines[0]), { tips: lines.map((line, index) => `${index + 1}. ${line}`) });
