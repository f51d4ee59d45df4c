import type { AppSpace } from '../../app/AppSpace';

/** Records how the app is used and what fails. It keeps nothing yet. */
export const EventsAgent = {
  async intialize() {},
  observeAppSpace(_appSpace: AppSpace) {},
  onJSError(_error: unknown) {},
};
