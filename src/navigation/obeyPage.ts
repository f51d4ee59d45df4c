export type PageMessage = Record<string, unknown>;

/** What a page can ask of the app, by the name of the action. */
export type PageActions = Record<string, (message: PageMessage) => unknown>;

/** Reads what a page says. Anything but a message is an empty one. */
export function readPageMessage(text: string): PageMessage {
  try {
    return Object(JSON.parse(text));
  } catch {
    return {};
  }
}

/** Does what the page asks, if it is one of these. */
export function obeyPage(message: PageMessage, actions: PageActions) {
  const { action } = message;
  if (typeof action === 'string' && Object.hasOwn(actions, action)) actions[action]!(message);
}
