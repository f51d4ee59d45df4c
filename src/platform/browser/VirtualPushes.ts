import type { AppPushEvent, Pushes } from '../pushes';

/** A push service whose notifications are tapped from outside. */
export class VirtualPushes implements Pushes {
  badgeNumber = 0;
  onBadgeChange = () => {};
  screens: string[] = [];
  private listener: (event: AppPushEvent) => void = () => {};
  private kept: AppPushEvent[] | null = [];

  constructor(
    private readonly settings: () => { platformName: 'android' | 'ios' },
    private readonly getUDID: () => Promise<string>,
  ) {}

  listen = (listener: (event: AppPushEvent) => void) => void (this.listener = listener);
  offerScreens = (names: string[]) => void (this.screens = names);

  setReady = () => {
    const kept = this.kept ?? [];
    this.kept = null;
    kept.forEach((event) => this.listener(event));
    void this.reportToken();
  };

  setBadgeNumber = (number: number) => {
    this.badgeNumber = number;
    this.onBadgeChange();
  };

  send(event: AppPushEvent) {
    if (this.kept) this.kept.push(event);
    else this.listener(event);
  }

  /** The person taps a notification that carries this link. */
  tapNotification(link: string) {
    this.send(
      this.settings().platformName === 'ios'
        ? { provider: 'apple', type: 'openNotification', open_link: link }
        : { provider: 'umeng', type: 'onActivityIntent', body: JSON.stringify({ extra: { open_link: link } }) },
    );
  }

  private async reportToken() {
    this.send({ provider: 'umeng', type: 'registerSuccess', deviceToken: `token-${await this.getUDID()}` });
  }
}
