import type { Links } from '../links';
import { virtualPhone } from './virtualPhone';

/** Nothing leaves the virtual phone: what would open is remembered, and shown beside it. */
const open = async (url: string) => {
  virtualPhone.openedLinks.push(url);
  virtualPhone.onLinkOpen(url);
};

export const links: Links = {
  canOpen: async (url) => /^(https?|mailto):/i.test(url) || (/^tel:/i.test(url) && virtualPhone.settings.canCall),
  open,
  openAppSettings: () => open('app-settings:'),
};
