/** Addresses of other kinds ("javascript:", "file:") would reach into the app or the phone. */
export const isWebAddress = (url: unknown): url is string => typeof url === 'string' && /^https?:\/\//i.test(url);
