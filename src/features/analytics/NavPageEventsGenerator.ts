import type { NavigationState } from '@react-navigation/native';

import { getActiveRoute } from '../../navigation/getActiveRoute';
import { EventsAgent } from './EventsAgent';

interface Page {
  key: string;
  name: string;
}

/** Follows which page the person is on. */
export class NavPageEventsGenerator {
  private page?: Page;

  /** The new page; nothing while the focused page is still the same. */
  onNavStateChange(state?: NavigationState) {
    const route = getActiveRoute(state);
    const key = route?.key;
    if (!route || !key || key === this.page?.key) return undefined;
    // A tab that opens for the first time shows once it has its stack.
    if (route.name.startsWith('AppTab#')) return undefined;
    const { pageName } = (route.params ?? {}) as { pageName?: unknown };
    if (this.page) EventsAgent.onPageEnd(this.page.name, this.page.key);
    this.page = { key, name: pageName && typeof pageName === 'string' ? pageName : route.name };
    EventsAgent.onPageStart(this.page.name, key);
    return this.page;
  }
}
