import dayjs from 'dayjs';

/** Fen as yuan, with as few decimals as needed. */
export const inYuan = (fen: number) => String(fen / 100);

/** Unix seconds as people read them on a receipt. */
export const receiptTime = (seconds?: number | null) => (seconds ? dayjs.unix(seconds).format('YYYY-MM-DD HH:mm') : '');
