import { sleep } from '../../ground/async';
import type { RequestError } from '../../ground/requests';
import { phone } from '../../platform/phone';
import type { UserProfileModel } from '../mine/UserProfileModel';
import type { Scan } from './scanHandlers';

const READING_MS = 1000;

const refusals: Partial<Record<string, string>> = { AlreadyExists: '已添加', InvalidParameter: '无效标签' };

/** Adds a tag to the person's profile, says how that went, and closes the scanner. */
export async function addTag({ prefix, data, here, userProfile, isOpen, waitFor }: Scan) {
  const outcome = await waitFor(tryToAdd(data.slice(prefix.length), userProfile));
  if (!isOpen()) return;
  phone.toast.show(outcome, 'middle');
  await sleep(READING_MS);
  if (isOpen()) here.goBack();
  // The camera still sees the code while the scanner slides away.
  await sleep(READING_MS);
}

async function tryToAdd(tag: string, profile: UserProfileModel) {
  try {
    await profile.addTag(tag);
    await profile.load();
    return '添加成功';
  } catch (error) {
    console.warn('A tag was not added', error);
    const { code = '' } = error as RequestError;
    // By an earlier try without an answer, of which the profile has not heard.
    if (code === 'AlreadyExists') void profile.load().catch(console.warn);
    return refusals[code] ?? '添加失败';
  }
}
