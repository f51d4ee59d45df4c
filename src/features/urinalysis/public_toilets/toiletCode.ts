/** The toilet that a scanned code stands for. */
export interface ToiletCode {
  /** The last day of the code, the toilet's serial number and a signature, joined by ".". */
  deviceToken: string;
  /** Where the server keeps the toilet. */
  path: string;
}

/** Nothing for what is no such code: links bring any text. */
export function readToiletCode(deviceToken: unknown): ToiletCode | undefined {
  if (typeof deviceToken !== 'string') return undefined;
  const [, serialNumber, ...others] = deviceToken.split('.');
  return serialNumber && others.length ? { deviceToken, path: `/qr_devices/${encodeURIComponent(serialNumber)}` } : undefined;
}
