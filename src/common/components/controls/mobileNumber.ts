export const MOBILE_DIGITS = 11;

export const digitsOf = (text: string) => text.replace(/\D/g, '');

/** In groups, as people read it out: "138 0013 8000". */
export function formatMobile(mobile: string) {
  const digits = digitsOf(mobile);
  return [digits.slice(0, 3), digits.slice(3, 7), digits.slice(7)].filter(Boolean).join(' ');
}
