/*
 * Sorts push events into two outcomes: a registration stores its token through takeToken, and a
 * launch or tap yields a link to open. Other types give an empty object and leave the token alone.
 * dumpRemoteState reads what the latest registration left, so it is empty until a token has come.
 */
import type { AppPushEvent } from '../../platform/pushes';

/** One push service, as the server and the phone know it. */
export abstract class PushProvider {
  /** Null until the phone reports one. */
  deviceToken: string | null = null;

  /** The link that the event brings, if any. */
  abstract processEvent(event: AppPushEvent): { openLink?: string };

  dumpRemoteState() {
    return this.deviceToken ? { device_token: this.deviceToken } : {};
  }

  /**
   * A registration event without a token clears the earlier one.
   */
  protected takeToken({ deviceToken }: AppPushEvent) {
    this.deviceToken = deviceToken ?? null;
    return {};
  }
}

export class UmengPushProvider extends PushProvider {
  processEvent(event: AppPushEvent) {
    switch (event.type) {
      case 'registerSuccess':
        return this.takeToken(event);
      case 'launchApp':
        return { openLink: event.extra?.open_link };
      case 'onActivityIntent':
        return { openLink: withBody(event).extra?.open_link };
      default:
        return {};
    }
  }
}

export class ApplePushProvider extends PushProvider {
  processEvent(event: AppPushEvent) {
    switch (event.type) {
      case 'registerDeviceToken':
        return this.takeToken(event);
      case 'openNotification':
        return { openLink: event.open_link };
      default:
        return {};
    }
  }
}

/**
 * Fields parsed from body override those of the event. A body that is not valid JSON gives an
 * empty object, so the caller finds no link instead of an exception.
 */
function withBody(event: AppPushEvent): Partial<AppPushEvent> {
  try {
    return event.body ? { ...event, ...(JSON.parse(event.body) as object) } : event;
  } catch {
    return {};
  }
}
