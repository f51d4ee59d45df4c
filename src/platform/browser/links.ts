import type { Links } from '../links';
import { virtualPhone } from './virtualPhone';

/** Nothing leaves the virtual phone: what would open is remembered, and shown beside it. */
const open = async (url: string) => {
  virtualPhone.openedLinks.push(url);
  virtualPhone.onLinkOpen(url);
};

export const links: Links = {
  canOpen: async (url) => /^(https?|tel|mailto):/i.test(url),
  open,
  openAppSettings: () => open('app-settings:'),
};
