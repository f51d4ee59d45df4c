export interface Answer {
  status: number;
  type?: string;
  body?: string | Buffer;
  /** Where to go on. */
  location?: string;
}

const siren = (status: number, document: object): Answer => ({
  status,
  type: 'application/vnd.siren+json',
  body: JSON.stringify(document),
});

/** For what speaks no hypermedia, such as a toilet. */
export const plain = (document: object, status = 200): Answer => ({
  status,
  type: 'application/json',
  body: JSON.stringify(document),
});

export const resource = (properties: object) => siren(200, { properties });

export const collection = (members: readonly unknown[]) =>
  siren(200, { entities: members.map((properties) => ({ properties })) });

export const error = (status: number, properties: object) => siren(status, { properties });

export const goTo = (location: string): Answer => ({ status: 302, location });

/** Carried out, with nothing to tell. */
export const done: Answer = { status: 204 };

/** What a route throws to turn a request down. */
export class Refusal extends Error {
  constructor(
    readonly status: number,
    readonly code: string,
    message: string,
  ) {
    super(message);
  }
}
