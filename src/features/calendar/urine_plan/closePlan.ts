import dayjs from 'dayjs';

import { footConfirm } from '../../../common/components/sheets/footConfirm';
import { dateOf } from '../../../ground/dates';
import type { KVStore } from '../../../ground/storage';
import { EventsAgent } from '../../analytics/EventsAgent';

/** The first day of the week that was last left. */
export const LAST_WEEK_KEY = 'urine_plan_start_date';

interface Closing {
  /** The first day of the week that the screen was opened for. */
  startDate: string | undefined;
  kvStore: KVStore;
  close: () => void;
}

/** Asks once how the week before went, if the person has left that one here. Whatever fails, the screen closes. */
export async function closePlan({ startDate, kvStore, close }: Closing) {
  try {
    if (startDate) await leaveWeek(startDate, kvStore);
  } catch (error) {
    console.warn('Cannot tell which week was left last', error);
  }
  close();
}

async function leaveWeek(startDate: string, kvStore: KVStore) {
  const lastLeft = await kvStore.getItem<unknown>(LAST_WEEK_KEY);
  if (lastLeft) {
    if (lastLeft !== dateOf(dayjs(startDate).subtract(7, 'day'))) return;
    EventsAgent.onEvent('health_monitor_click');
    const answer = await footConfirm({
      title: '上一周的检测计划怎么样？',
      negativeText: '不太行',
      positiveText: '好',
    });
    if (answer) EventsAgent.onEvent(`urine_plan_${answer}`);
  }
  await kvStore.setItem(LAST_WEEK_KEY, startDate);
}
