import type { Scan } from './scanHandlers';

/** Goes on to add the toilet with this serial number. */
export function addDevice({ prefix, data, here }: Scan) {
  const serialNumber = data.slice(prefix.length);
  if (!serialNumber) throw new Error('无效设备码');
  here.replace('SNAddDevice', { serialNumber });
}
