import type { AppSpace } from '../../app/AppSpace';

/** Records how the app is used and what fails. It keeps nothing yet. */
export const EventsAgent = {
  async intialize() {},
  observeAppSpace(_appSpace: AppSpace) {},
  onEvent(_name: string, _parameters?: object) {},
  onJSError(_error: unknown) {},
};
