import moon from '@iconify-icons/fluent-emoji-flat/crescent-moon';
import milk from '@iconify-icons/fluent-emoji-flat/glass-of-milk';
import sheaf from '@iconify-icons/fluent-emoji-flat/sheaf-of-rice';
import tangerine from '@iconify-icons/fluent-emoji-flat/tangerine';
import zzz from '@iconify-icons/fluent-emoji-flat/zzz';

import { CONFIG } from '../../../ground/requests';
import { tableOf } from '../../../ground/tableOf';

interface Product {
  name: string;
  hue: number;
  /** What stands beside the bottle. */
  companions: readonly { body: string }[];
}

/** What the mall sells, by the names that actions have for it. */
const products = tableOf<Product>({
  'DORVE-ca': { name: '钙片', hue: 212, companions: [milk] },
  'DORVE-vc': { name: '维生素 C', hue: 32, companions: [tangerine] },
  'DORVE-vb': { name: '维生素 B', hue: 48, companions: [sheaf] },
  GABA: { name: '睡眠软糖', hue: 250, companions: [moon, zzz] },
});

/** Those that the mall has a page for. */
export const productsOf = (keys: readonly string[]) =>
  keys.flatMap((key) => {
    const [product, alias] = [products[key], tableOf(CONFIG.wx_mall_goods)[key]];
    return product && alias ? [{ ...product, path: `packages/goods/detail/index?alias=${alias}&shopAutoEnter=1` }] : [];
  });
