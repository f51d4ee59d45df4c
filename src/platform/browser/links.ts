import type { Links } from '../links';
import { virtualPhone } from './virtualPhone';

/** Nothing leaves the virtual phone: what would open is remembered. */
export const links: Links = {
  canOpen: async (url) => /^(https?|tel|mailto):/i.test(url),
  open: async (url) => void virtualPhone.openedLinks.push(url),
  openAppSettings: async () => void virtualPhone.openedLinks.push('app-settings:'),
};
