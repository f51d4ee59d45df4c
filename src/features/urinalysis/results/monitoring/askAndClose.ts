/*
 * Reads from the store when the person was last asked, puts the question if that was long enough
 * ago, and then calls `close`. The question, its events and the new date all come before the
 * closing, so the screen stays until the sheet is answered.
 */
import dayjs from 'dayjs';

import { footConfirm } from '../../../../common/components/sheets/footConfirm';
import { clock } from '../../../../ground/clock';
import type { KVStore } from '../../../../ground/storage';
import { EventsAgent } from '../../../analytics/EventsAgent';

const ASKED_AT = 'health_monitor_ask_date';

interface Closing {
  /** What the question is about. */
  title: string;
  kvStore: KVStore;
  close: () => void;
}

/** Asks at most once in seven days whether the report has helped. Whatever fails, the screen closes. */
export async function askAndClose({ title, kvStore, close }: Closing) {
  try {
    if (!(await wasAskedLately(kvStore))) await ask(title, kvStore);
  } catch (error) {
    console.warn('Cannot tell when the person was asked about the report', error);
  }
  close();
}

async function wasAskedLately(kvStore: KVStore) {
  const askedAt = dayjs(await kvStore.getItem(ASKED_AT, ''));
  return askedAt.isAfter(clock.dayjs().subtract(7, 'day'));
}

async function ask(title: string, kvStore: KVStore) {
  EventsAgent.onEvent('health_monitor_click');
  const answer = await footConfirm({ title: `${title}对你有没有帮助？` });
  if (answer) EventsAgent.onEvent(`health_monitor_${answer}`);
  // Written only after the sheet has settled, whatever the answer. If the sheet throws, no date is
  // kept and the next closing asks again.
  await kvStore.setItem(ASKED_AT, new Date(clock.now()));
}
