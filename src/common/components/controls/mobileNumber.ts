export const MOBILE_DIGITS = 11;

export const digitsOf = (text: string) => text.replace(/\D/g, '');

/** In groups, as people read it out: "138 0013 8000". */
export function formatMobile(mobile: string) {
  const digits = digitsOf(mobile);
  return [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7)].filter(Boolean).join(' ');
}

/**
 * What an edit of a shown number comes to: its digits, and where the caret belongs once they are in groups again.
 * `caret` is where it stood before.
 */
export function editMobile(shown: string, caret: number, typed: string) {
  const behind = shown.slice(caret);
  const digitsBehind = typed.endsWith(behind) ? digitsOf(behind).length : 0; // else all of it is new: filled in by the phone
  const old = digitsOf(shown);
  let digits = digitsOf(typed).replace(/^(00)?86(?=1\d{10}$)/, ''); // pasted with the country code
  if (digits.length > MOBILE_DIGITS) digits = old;
  // Only a blank was erased, which stands for the digit before it.
  const isBlankErased = typed.length === shown.length - 1 && digits === old;
  const before = old.length - digitsBehind;
  if (isBlankErased) digits = old.slice(0, before - 1) + old.slice(before);
  return { digits, caret: caretBefore(formatMobile(digits), digitsBehind) };
}

/** The place in the text that has so many digits behind it. */
function caretBefore(text: string, digits: number) {
  let caret = text.length;
  while (digitsOf(text.slice(caret)).length < digits) caret--;
  return caret;
}
