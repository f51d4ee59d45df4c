import { mountOverlay } from '../../../platform/overlays';
import type { ToiletDevice } from '../ToiletDevice';
import type { UrineTestItem } from '../toiletRecords';
import { TestItemsChooser } from './TestItemsChooser';

/**
 * Asks which tests a key or a finger of the toilet's reader starts; `bound` are those that it starts now. Completes with
 * nothing when the person closes the question, and asks nobody where there is no choice.
 */
export function chooseTestItems({ info }: ToiletDevice, bound: readonly UrineTestItem[] = []) {
  const items = (info.new_test_items ?? []).filter(({ name }) => name);
  if (items.length < 2) return items;
  const marked = items.filter((item) => bound.some(({ name }) => name === item.name));
  return new Promise<readonly UrineTestItem[] | undefined>((resolve) => {
    function answer(chosen?: readonly UrineTestItem[]) {
      overlay.remove();
      resolve(chosen);
    }
    const overlay = mountOverlay(<TestItemsChooser items={items} marked={marked} onAnswer={answer} />);
  });
}
