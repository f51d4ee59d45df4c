import { md5 } from '../../../ground/md5';
import { listOf, text } from '../../../ground/readers';
import type { Session } from '../../../ground/session';

type Mark = string | number;

/** A mark can tell what somebody weighs, and it stays when their account has gone. */
const digestOf = (mark: Mark) => md5(String(mark));

/**
 * The mark of a device's last reading. Devices say that reading again when they are connected anew, perhaps to the next run of
 * the app and to another account, so the phone keeps the mark for all of them.
 */
export class LastReceivedData {
  private readonly name: string;

  constructor(
    private readonly session: Session,
    deviceId: string,
  ) {
    this.name = `last_reading.${deviceId}`;
    this.takeOverFromAccount().catch((error: unknown) => console.warn(`Cannot take over ${this.name}`, error));
  }

  /** Takes it as the last one, and tells whether it is another than before. It may have had another mark when first heard. */
  isNew(mark: Mark, formerMark = mark) {
    const digest = digestOf(mark);
    if (this.digests.includes(digest) || this.digests.includes(digestOf(formerMark))) return false;
    this.onPhone.save(this.name, [digest]).catch((error: unknown) => console.warn(`Cannot keep ${this.name}`, error));
    return true;
  }

  /** Earlier versions kept one for each account. Nobody knows which is the last, so all count until the next reading. */
  private async takeOverFromAccount() {
    const { clientPreferences: ofAccount } = this.session.preferences;
    const mark = ofAccount.get<Mark>(this.name);
    if (mark === null) return;
    await this.onPhone.save(this.name, [...this.digests, digestOf(mark)]);
    await ofAccount.save(this.name, undefined);
  }

  private get digests() {
    return listOf(text)(this.onPhone.get(this.name)) ?? [];
  }

  private get onPhone() {
    return this.session.appContext.preferences.clientPreferences;
  }
}
