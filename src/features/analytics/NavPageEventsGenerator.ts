import type { NavigationState } from '@react-navigation/native';

import { getActiveRoute } from '../../navigation/getActiveRoute';

interface Page {
  key: string;
  name: string;
}

/** Tells which page the person has come to. */
export class NavPageEventsGenerator {
  private page?: Page;

  /** The new page; nothing while the focused page is still the same. */
  onNavStateChange(state?: NavigationState) {
    const route = getActiveRoute(state);
    const key = route?.key;
    if (!route || !key || key === this.page?.key) return undefined;
    const { pageName = route.name } = (route.params ?? {}) as { pageName?: string };
    this.page = { key, name: pageName };
    return this.page;
  }
}
