const DIGIT_OR_POINT = /[\d０-９.．。,，]/g;

/** Digits, a point of whatever keyboard, and what may follow it. */
const NUMBER = /^([\d０-９]*)([.．。,，][\d０-９]*)?/;

/**
 * What a field for a number keeps of the typed text. Were a point to vanish, 70.5 would go on as 705. So it stays, also
 * in whole numbers, and only what may not follow it is left out.
 */
export function keptOf(typed: string, decimals: number) {
  const [, whole = '', fraction = ''] = NUMBER.exec(typed.match(DIGIT_OR_POINT)?.join('') ?? '')!;
  return whole + fraction.slice(0, 1 + decimals);
}

/** The number that a text stands for, as it is saved. Any other text stands for itself. */
export function numberIn(text: string) {
  const plain = text.trim().normalize('NFKC').replace(/[,。]/, '.');
  if (!/^\d*\.?\d*$/.test(plain)) return text;
  return plain
    .replace(/^0+(?=\d)/, '')
    .replace(/^\.(?=\d)/, '0.')
    .replace(/\.$/, '');
}
