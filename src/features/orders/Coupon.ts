import { anyId, listOf, number, recordOf, text, unixTime, type Read, type Reader } from '../../ground/readers';
import { reasonOf } from '../../ground/requests';
import type { Navigation } from '../../navigation/routeTypes';
import { phone } from '../../platform/phone';
import { goScanQRCode } from '../urinalysis/goScanQRCode';
import type { Order } from './Order';
import type { OrderManager } from './OrderManager';
import type { OrderItem } from './orderRecords';
import { inYuan } from './receiptTexts';

const anything: Reader<unknown> = (value) => value;

/** Only a text or a list limits a coupon to kinds of orders. */
const orderTypes: Reader<readonly unknown[]> = (value) =>
  typeof value === 'string' ? [value] : Array.isArray(value) ? value : undefined;

const readFields = recordOf(
  { _id: anyId, type: text },
  {
    name: text,
    create_time: unixTime,
    /** The last day, as YYYYMMDD. */
    expire_time: (value) => (/^\d{8}$/.test(String(value)) ? String(value) : undefined),
    use_condition: recordOf({}, { order_type: orderTypes, min_price: number, designated_item: anything }),
    max_amount: recordOf({}, { fixed: number, designated_item: anything }),
    discount_rule: recordOf({}, { fixed: number, designated_item: anything }),
    designated_item: recordOf({}, {}),
  },
);

interface CouponType {
  /** In yuan. */
  value: number;
  useNow: (navigation: Navigation, orderManager: OrderManager, beforeNavigate?: () => void) => Promise<void>;
}

const couponTypes: Partial<Record<string, CouponType>> = { free_urinalysis: { value: 20, useNow: goScanQRCode } };

/** What takes its part off an order that it is good for. */
export class Coupon {
  readonly id: string;
  readonly type: string;
  readonly name: string;
  /** In Unix seconds. */
  readonly createTime: number;
  readonly expireTime?: string;
  readonly useCondition;
  readonly maxAmount;
  readonly discountRule;
  readonly designatedItem?: Record<string, unknown>;

  constructor(
    /** As it came, because the server takes it back in the same form. */
    readonly json: object,
    fields: Read<typeof readFields>,
  ) {
    this.id = fields._id;
    this.type = fields.type;
    this.name = fields.name ?? '';
    this.createTime = fields.create_time ?? 0;
    this.expireTime = fields.expire_time;
    this.useCondition = fields.use_condition;
    this.maxAmount = fields.max_amount;
    this.discountRule = fields.discount_rule;
    this.designatedItem = fields.designated_item;
  }

  /** In yuan. */
  get value() {
    return this.discountRule?.fixed ? this.discountRule.fixed / 100 : couponTypes[this.type]?.value;
  }

  /** Leads to where the coupon can be used at once. It never fails: the person hears what went wrong. */
  get useNow(): CouponType['useNow'] | undefined {
    const useNow = couponTypes[this.type]?.useNow;
    return useNow && ((...args) => useNow(...args).catch((error: unknown) => phone.toast.show(reasonOf(error))));
  }

  /** Nothing when the coupon is for the order as a whole. */
  findDesignatedItems({ items }: Pick<Order, 'items'>) {
    const pattern = this.designatedItem && Object.entries(this.designatedItem);
    return pattern && items.filter((item) => pattern.every(([name, value]) => item[name] === value));
  }

  canUse(order: Order, designatedItems?: readonly OrderItem[]): { canUse: boolean; reason?: string } {
    const reason = this.conditionFailedBy(order, designatedItems) ?? this.limitReachedBy(order, designatedItems);
    return reason === undefined ? { canUse: true } : { canUse: false, reason };
  }

  /** What it takes off, in fen, when it applies to this item. */
  discount(item?: OrderItem) {
    if (this.discountRule?.fixed) return this.discountRule.fixed;
    if (this.discountRule?.designated_item) return item ? (item.discount_price ?? item.unit_price) : 0;
    console.warn('Coupon does not has any discount rule, id:', this.id);
    return 0;
  }

  private conditionFailedBy({ type, originalCost, discountAmount }: Order, designatedItems?: readonly OrderItem[]) {
    const { order_type, min_price, designated_item } = this.useCondition ?? {};
    if (order_type && !order_type.includes(type)) return '非指定类型的订单';
    if (min_price && originalCost - discountAmount < min_price) return `未满${inYuan(min_price)}元`;
    if (designated_item && designatedItems?.length === 0) return '订单不含指定类型的商品';
  }

  private limitReachedBy({ wrappedCoupons }: Order, designatedItems?: readonly OrderItem[]) {
    const { fixed, designated_item } = this.maxAmount ?? {};
    const used = wrappedCoupons.filter(({ selected, coupon }) => selected && coupon.type === this.type).length;
    if (fixed !== undefined && used >= fixed) return `最多使用${fixed}张`;
    if (designated_item && designatedItems && used >= designatedItems.length) return '使用数量已达上限';
  }
}

export const readCoupons = listOf((json) => {
  const fields = readFields(json);
  return fields && new Coupon(json as object, fields);
});
