import { isSameMacAddress } from './macAddress';
import type { RemoteControllerRecord } from './toiletRecords';

const PAGES = Array.from({ length: 100 }, (_, index) => index + 1);
const TITLE = '手指 ';

/** The fingerprint reader that is paired with a toilet, as of the toilet's last report. */
export class ToiletRemoteController {
  readonly model?: string;
  readonly name?: string;
  readonly pairing?: string;
  readonly modules?: object;
  readonly macAddress: string;
  readonly fingerprints;
  readonly keys;

  constructor(record: RemoteControllerRecord, heartbeat = 0) {
    /** Whether the toilet knows of it already. */
    const ready = ({ created_time = 0 }) => !created_time || created_time < heartbeat;
    this.model = record.model;
    this.name = record.name;
    this.pairing = record.pairing;
    this.modules = record.modules;
    this.macAddress = record.mac_addr?.toLowerCase() ?? '';
    this.fingerprints = (record.fingerprints ?? []).map((fingerprint) => ({ ...fingerprint, ready: ready(fingerprint) }));
    this.keys = (record.keys ?? []).map((key) => ({ ...key, ready: ready(key) }));
  }

  get supportFingerprints() {
    return 'fingerprints' in (this.modules ?? {});
  }

  fingerprintsForUser(uid: string) {
    return this.fingerprints.filter((fingerprint) => fingerprint.uid === uid);
  }

  getUsedFingerprintPages() {
    return [...new Set(this.fingerprints.flatMap(({ pages = [] }) => pages))].sort((one, other) => one - other);
  }

  getAvaliableFingerprintPages() {
    const used = this.getUsedFingerprintPages();
    return PAGES.filter((page) => !used.includes(page));
  }

  /** The pages for a new finger: upwards from the last used one, then the lowest free ones. */
  getNextNFingerprintPages(count: number) {
    const free = this.getAvaliableFingerprintPages();
    if (count > free.length) throw new Error('Not enought pages');
    const lastUsed = this.getUsedFingerprintPages().at(-1) ?? 0;
    const above = free.filter((page) => page > lastUsed);
    const below = free.filter((page) => page < lastUsed);
    return [...above, ...below].slice(0, count);
  }

  getNextFingerprintTitle(uid: string) {
    const numbers = this.fingerprintsForUser(uid)
      .filter(({ title }) => title?.startsWith(TITLE))
      .map(({ title }) => parseInt(title!.slice(TITLE.length), 10))
      .filter((number) => number >= 0);
    return `${TITLE}${Math.max(0, ...numbers) + 1}`;
  }

  isMacAddressMatch(address?: string) {
    return isSameMacAddress(address, this.macAddress);
  }
}
