export const MOBILE_DIGITS = 11;

export const digitsOf = (text: string) => text.replace(/\D/g, '');

/** In groups, as people read it out: "138 0013 8000". */
export function formatMobile(mobile: string) {
  const digits = digitsOf(mobile);
  return [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7)].filter(Boolean).join(' ');
}

/** What an edit of a shown number comes to: its digits, and where the caret belongs once they are in groups again. */
export function editMobile(shown: string, typed: string) {
  const behindCaret = digitsOf(commonEnd(shown, typed)).length;
  const old = digitsOf(shown);
  let digits = digitsOf(typed).replace(/^(00)?86(?=1\d{10}$)/, ''); // pasted with the country code
  if (digits.length > MOBILE_DIGITS) digits = old;
  // Only a blank was erased, which stands for the digit before it.
  const isBlankErased = typed.length < shown.length && digits === old;
  const beforeCaret = old.length - behindCaret;
  if (isBlankErased) digits = old.slice(0, beforeCaret - 1) + old.slice(beforeCaret);
  return { digits, caret: caretBefore(formatMobile(digits), behindCaret) };
}

function commonEnd(a: string, b: string) {
  let length = 0;
  while (length < Math.min(a.length, b.length) && a.at(-1 - length) === b.at(-1 - length)) length++;
  return a.slice(a.length - length);
}

/** The place in the text that has so many digits behind it. */
function caretBefore(text: string, digits: number) {
  let caret = text.length;
  while (digitsOf(text.slice(caret)).length < digits) caret--;
  return caret;
}
