import { anyId, listOf, number, recordOf, text, unixTime, type Read, type Reader } from '../../ground/readers';

/** Coupons can look at every field. Prices are in fen. */
const readItem = recordOf({ unit_price: number, quantity: number }, { name: text, discount_price: number });

export type OrderItem = Read<typeof readItem> & Record<string, unknown>;

/** All or none: with one item less, the order would seem to cost less. */
const readItems: Reader<OrderItem[]> = (value) => {
  const items = listOf(readItem)(value);
  return items?.length === (value as unknown[] | undefined)?.length ? (items as OrderItem[] | undefined) : undefined;
};

/** An order as the server lists it. Times are Unix seconds. */
export const readOrder = recordOf(
  { _id: anyId },
  { status: text, create_time: unixTime, type: text, items: readItems, coupons: listOf(recordOf({}, {})) },
);

export type OrderRecord = Read<typeof readOrder>;

export const readOrders = listOf(readOrder);
