import type { Simulator } from '../Simulator';
import { chips } from './Toilets';

/** The number to sign in with. */
export const DEMO = '13800138000';

/** Somebody with a life to look at, for whoever opens the app for the first time. */
export function addDemoAccount({ accounts, toilets }: Simulator) {
  const { uid } = accounts.add({
    mobile: DEMO,
    name: '林悦',
    gender: 'F',
    birth_date: Date.UTC(1986, 4, 18) / 1000,
    height: 165,
    weight: 56,
    tags: [],
  });
  toilets.add({
    serialNumber: '2301BBBK0017',
    owner: uid,
    name: '主卧马桶',
    chips: [chips({ left_count: 18 }), chips({ name: '孕期芯片', category_id: 'toilet_dipstick_v70', left_count: 3 })],
  });
  toilets.add({ serialNumber: '1906BBBK0242', owner: uid, name: '客卫马桶', model: 'v1' });
  // In its box still. The eight digits on its label are 12345678.
  toilets.add({ serialNumber: '1234BBBK5678' });
}
