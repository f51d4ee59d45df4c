/** Addresses of other kinds ("javascript:", "file:") would reach into the app or the phone. */
export const isWebAddress = (url: unknown): url is string => typeof url === 'string' && /^https?:\/\//i.test(url);

export const isSameSite = (one: string, other: string) => isWebAddress(one) && new URL(one).origin === new URL(other).origin;
