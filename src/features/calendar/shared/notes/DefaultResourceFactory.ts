import { tableOf } from '../../../../ground/tableOf';

/** What a button of a note does. */
// eslint-disable-next-line @typescript-eslint/no-explicit-any -- each kind of entry hands over its own
export type ButtonHandler = (...details: any[]) => void;

type Handlers = Readonly<Record<string, ButtonHandler>>;

/** Finds what answers the buttons in a note: by the kind of the entry, and the name that the server gives. */
export abstract class ResourceFactory {
  abstract getResource(kind: string, name: string): ButtonHandler | undefined;
}

export class DefaultResourceFactory extends ResourceFactory {
  private readonly mapping;

  constructor(handlers: Readonly<Record<string, Handlers | null | undefined>> = {}) {
    super();
    this.mapping = tableOf(Object.fromEntries(Object.entries(handlers).map(([kind, names]) => [kind, tableOf(names ?? {})])));
  }

  getResource(kind: string, name: string) {
    return this.mapping[kind]?.[name];
  }
}
